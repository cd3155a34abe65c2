import { expect, it, vi } from 'vitest'
import { canCheckInDistance } from './checkInDistance'

/** Of latitude. */
const KM_PER_DEGREE = 111.32

const at = (awayKm: number, ageMs = 0) => ({
  timestamp: Date.now() - ageMs,
  coords: { latitude: 51.5 + awayKm / KM_PER_DEGREE, longitude: -0.1 },
})

function createDevice(known?: ReturnType<typeof at>, found?: ReturnType<typeof at>) {
  const getCurrentPosition = vi.fn(async () => found)
  return { getKnownPosition: () => known, getCurrentPosition, watchPosition: vi.fn(), subscribe: vi.fn() }
}

it.each<[number, number | null | undefined, boolean]>([
  [1.004, undefined, true],
  [1.006, null, false],
  [1, 0, true],
  [0.5, 500, true],
  [0.6, 500, false],
])('%f km away from a meetup with a radius of %j m: %j', async (awayKm, radius, isNear) => {
  expect(await canCheckInDistance(createDevice(undefined, at(awayKm)), '[-0.1, 51.5]', radius)).toBe(isNear)
})

it('asks the device again after five seconds, and not for a meetup that is nowhere', async () => {
  const fresh = createDevice(at(0, 4000), at(9))
  expect(await canCheckInDistance(fresh, '[-0.1, 51.5]')).toBe(true)
  expect(await canCheckInDistance(createDevice(at(0, 6000), at(9)), '[-0.1, 51.5]')).toBe(false)
  expect(await canCheckInDistance(createDevice(at(0, 6000)), '[-0.1, 51.5]')).toBe(false)
  expect(await canCheckInDistance(fresh, '')).toBe(false)
  expect(fresh.getCurrentPosition).not.toHaveBeenCalled()
})
