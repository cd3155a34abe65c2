import { expect, it } from 'vitest'
import { getDistanceKm, getDistanceMeters } from './distance'

const at = (latitude: number | null, longitude: number | null) => ({ latitude, longitude })
const DEGREE = 111_319.49

it.each([
  ['a degree to the north', at(0, 10), at(1, 10), DEGREE],
  ['a degree to the east, where degrees are short', at(60, 10), at(60, 11), DEGREE / 2],
  ['across the 180th meridian', at(0, 179.5), at(0, -179.5), DEGREE],
  ['the other end of the world', at(58, 0), at(-58, 180), 180 * DEGREE],
  ['an unknown place', at(10, 10), at(10, null), 0],
])('measures the distance to %s', (_, from, to, meters) => {
  const distance = getDistanceMeters(from, to)
  expect(Math.abs(distance - meters)).toBeLessThanOrEqual(meters / 10_000)
  expect(getDistanceMeters(to, from)).toBeCloseTo(distance, 6)
})

it.each([
  [1234, 1.23],
  [1236, 1.24],
  [4999, 5],
  [5.1, 0.01],
  [4.9, 0],
])('rounds %d m to %d km', (meters, km) => {
  expect(getDistanceKm(at(0, 0), at(meters / DEGREE, 0))).toBe(km)
})
