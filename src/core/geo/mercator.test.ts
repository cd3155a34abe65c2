import { expect, it } from 'vitest'
import { fromWorldPixel, getLatLngWithPixelOffset, toWorldPixel } from './mercator'

it.each([
  ['the middle of the world', { lat: 0, lng: 0 }, 0, { x: 128, y: 128 }],
  ['its upper left corner', { lat: 85.0511287798, lng: -180 }, 0, { x: 0, y: 0 }],
  ['a place in the south-east, twice as large', { lat: -66.5132604431, lng: 90 }, 1, { x: 384, y: 384 }],
])('finds %s on the map and back', (_, place, zoom, pixel) => {
  const { x, y } = toWorldPixel(place, zoom)
  expect([x, y]).toEqual([expect.closeTo(pixel.x, 6), expect.closeTo(pixel.y, 6)])
  const { lat, lng } = fromWorldPixel(pixel, zoom)
  expect([lat, lng]).toEqual([expect.closeTo(place.lat, 6), expect.closeTo(place.lng, 6)])
})

// At zoom 0 a pixel is 360 / 256 degrees wide.
it.each([
  ['nowhere', 0, [0, 0], { lat: 50, lng: 10 }, { lat: 50, lng: 10 }],
  ['to the left', 0, [64, 0], { lat: 0, lng: 10 }, { lat: 0, lng: -80 }],
  ['to the left, half as far on a larger map', 1, [64, 0], { lat: 0, lng: 10 }, { lat: 0, lng: -35 }],
  ['down', 0, [0, 64], { lat: 0, lng: 10 }, { lat: -66.5132604431, lng: 10 }],
  ['over the 180th meridian', 0, [-64, 0], { lat: 0, lng: 100 }, { lat: 0, lng: -170 }],
])('shifts a place %s', (_, zoom, [x, y], place, shifted) => {
  const { lat, lng } = getLatLngWithPixelOffset(place, x!, y!, zoom)
  expect([lat, lng]).toEqual([expect.closeTo(shifted.lat, 6), expect.closeTo(shifted.lng, 6)])
})
