import { expect, it, vi } from 'vitest'
import { canCheckInDistance } from './checkInDistance'

/** A degree of latitude. */
const KM_PER_DEGREE = 111.32

/** The device is this far north of the meetup, or does not know where it is. */
const createDevice = (awayKm?: number) => ({
  getCurrentPosition: vi.fn(async () =>
    awayKm === undefined
      ? undefined
      : { timestamp: 7, coords: { latitude: 51.5 + awayKm / KM_PER_DEGREE, longitude: -0.1 } },
  ),
  getKnownPosition: vi.fn(),
  watchPosition: vi.fn(),
  subscribe: vi.fn(),
})

it.each<[number | undefined, number | null | undefined, boolean | undefined]>([
  [1.004, undefined, true],
  [1.006, null, false],
  [1, 0, true],
  [0.5, 500, true],
  [0.6, 500, false],
  [undefined, undefined, undefined],
])(
  '%f km away from a meetup with a radius of %j m, people can check in: %j',
  async (awayKm, radius, isNear) => {
    expect(await canCheckInDistance(createDevice(awayKm), '[-0.1, 51.5]', radius)).toBe(isNear)
  },
)

it('a position from the last five seconds will do, and a meetup without a place needs none', async () => {
  const device = createDevice(0)
  expect(await canCheckInDistance(device, '')).toBe(false)
  expect(device.getCurrentPosition).not.toHaveBeenCalled()
  await canCheckInDistance(device, '[-0.1, 51.5]')
  expect(device.getCurrentPosition).toHaveBeenCalledWith(undefined, { maxAgeMs: 5000, mayAsk: true })
})
