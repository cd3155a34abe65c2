import { expect, it } from 'vitest'
import { getClubDistanceKm } from './getClubDistanceKm'

const HERE = { timestamp: 0, coords: { latitude: 51.5, longitude: -0.1 } }
const NORTH = { latitude: 51.509, longitude: -0.1 }

it.each([
  ['its place', { place: NORTH, location: '[10, 10]' }, 1],
  [
    'its written location, where its place is not known',
    { place: { latitude: 0 }, location: '[-0.1, 51.518]' },
    2,
  ],
  ['nothing, where both are missing', {}, undefined],
  ['nothing, where its location can’t be read', { location: 'Riverside' }, undefined],
  ['nothing, where half of its location is missing', { location: '[-0.1]' }, undefined],
])('measures how far a club is by %s', (_, club, km) => {
  expect(getClubDistanceKm(club, HERE)).toBe(km)
  expect(getClubDistanceKm(club, undefined)).toBeUndefined()
})
