import { expect, it } from 'vitest'
import { getClubDistanceKm } from './getClubDistanceKm'

const HERE = { timestamp: 0, coords: { latitude: 51.5, longitude: -0.1 } }
const NORTH = { latitude: 51.509, longitude: -0.1 }

it.each([
  ['its place', { place: NORTH, location: '[10, 10]' }, 1],
  ['its written location if its place is unknown', { place: { latitude: 0 }, location: '[-0.1, 51.518]' }, 2],
  ['nothing if both are missing', {}, undefined],
  ['nothing if its location can’t be read', { location: 'Riverside' }, undefined],
  ['nothing if half of its location is missing', { location: '[-0.1]' }, undefined],
])('measures the distance to a club by %s', (_, club, km) => {
  expect(getClubDistanceKm(club, HERE)).toBe(km)
  expect(getClubDistanceKm(club, undefined)).toBeUndefined()
})
