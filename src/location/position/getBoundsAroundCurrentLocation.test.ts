import { expect, it, vi } from 'vitest'
import { isLocationInBounds } from '@/core/geo/bounds'
import type { DevicePosition } from './CurrentLocationContext'
import {
  getBoundStringsAroundCurrentLocation,
  getBoundsAroundCurrentLocation,
} from './getBoundsAroundCurrentLocation'

const at = (latitude: number, longitude: number): DevicePosition => ({
  timestamp: 0,
  coords: { latitude, longitude },
})

const createLocation = (known?: DevicePosition, found?: DevicePosition) => ({
  getKnownPosition: () => known,
  getCurrentPosition: vi.fn(async () => found),
  watchPosition: () => () => {},
  subscribe: () => () => {},
})

it.each([
  ['an old position', createLocation(at(52, 4), at(10, 10)), { lat: 52, lng: 4 }, 0],
  ['the device, which is asked once', createLocation(undefined, at(10, 10)), { lat: 10, lng: 10 }, 1],
])('the box lies around %s', async (_, location, middle, questions) => {
  const { sw, ne } = await getBoundsAroundCurrentLocation(1250, location)
  expect((sw.lat + ne.lat) / 2).toBeCloseTo(middle.lat, 4)
  expect((sw.lng + ne.lng) / 2).toBeCloseTo(middle.lng, 4)
  expect((ne.lat - sw.lat) * 111_319.49).toBeCloseTo(1250 * Math.SQRT2, 0)
  expect(location.getCurrentPosition).toHaveBeenCalledTimes(questions)
})

it('nothing is near a device that does not know where it is', async () => {
  const bounds = await getBoundsAroundCurrentLocation(1250, createLocation())
  for (const lng of [-180, 0, 180]) expect(isLocationInBounds({ lat: 0, lng }, bounds)).toBe(false)
})

it('queries for groups get the latitude of a corner first', async () => {
  const corners = await getBoundStringsAroundCurrentLocation(0, createLocation(at(52.5, 4.25)))
  expect(corners).toEqual({ sw: '[52.5, 4.25]', ne: '[52.5, 4.25]' })
})
