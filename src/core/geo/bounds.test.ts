import { expect, it } from 'vitest'
import { getBoundsAroundPoint, getBoundsOfPlaces, isLocationInBounds } from './bounds'
import type { LatLng } from './LatLng'

const round = ({ lat, lng }: LatLng) => [Number(lat.toFixed(4)), Number(lng.toFixed(4))]

// A degree of latitude is 111 319 m here; each side is 3000 m / √2 from the middle.
it.each([
  ['at the equator', { lat: 0, lng: 10 }, 3000, [-0.0191, 9.9809], [0.0191, 10.0191]],
  [
    'in the north, where degrees of longitude are short',
    { lat: 60, lng: 0 },
    3000,
    [59.9809, -0.0381],
    [60.0191, 0.0381],
  ],
  ['across the 180th meridian', { lat: 0, lng: 179.99 }, 3000, [-0.0191, 179.9709], [0.0191, -179.9909]],
  ['of no size', { lat: 51.5, lng: -0.12 }, 0, [51.5, -0.12], [51.5, -0.12]],
])('finds the box around a point %s', (_, center, meters, southWest, northEast) => {
  const { sw, ne } = getBoundsAroundPoint(meters, center)
  expect([round(sw), round(ne)]).toEqual([southWest, northEast])
})

it.each<[string, LatLng[], number[], number[]]>([
  ['one place', [{ lat: 52, lng: 4 }], [52, 4], [52, 4]],
  [
    'several',
    [
      { lat: 52, lng: 4 },
      { lat: 51, lng: 5 },
      { lat: 53, lng: 3 },
    ],
    [51, 3],
    [53, 5],
  ],
  [
    'some on both sides of the 180th meridian',
    [
      { lat: 1, lng: -179 },
      { lat: 2, lng: 178 },
    ],
    [1, 178],
    [2, -179],
  ],
])('finds the box around %s', (_, places, southWest, northEast) => {
  const { sw, ne } = getBoundsOfPlaces(places)
  expect([round(sw), round(ne)]).toEqual([southWest, northEast])
})

const HERE = { sw: { lat: 50, lng: 3 }, ne: { lat: 52, lng: 5 } }
const ACROSS = { sw: { lat: -10, lng: 170 }, ne: { lat: 10, lng: -170 } }
it.each([
  ['inside', { lat: 51, lng: 4 }, HERE, true],
  ['on a corner', HERE.ne, HERE, true],
  ['north of it', { lat: 52.1, lng: 4 }, HERE, false],
  ['west of it', { lat: 51, lng: 2.9 }, HERE, false],
  ['east of the 180th meridian in a box across it', { lat: 0, lng: -175 }, ACROSS, true],
  ['west of the 180th meridian in a box across it', { lat: 0, lng: 175 }, ACROSS, true],
  ['around the world from a box across the 180th meridian', { lat: 0, lng: 0 }, ACROSS, false],
])('knows whether a place is in a box: %s', (_, place, bounds, isInside) => {
  expect(isLocationInBounds(place, bounds)).toBe(isInside)
})
