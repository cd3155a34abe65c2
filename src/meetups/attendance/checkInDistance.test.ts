import { expect, it, vi } from 'vitest'
import { type CheckInDistance, canCheckInDistance } from './checkInDistance'

/** A degree of latitude. */
const KM_PER_DEGREE = 111.32

/** The device is this far north of the meetup, or does not know where it is. */
const createDevice = (awayKm?: number, accuracy = 12) => ({
  getCurrentPosition: vi.fn(async () =>
    awayKm === undefined
      ? undefined
      : { timestamp: 7, coords: { latitude: 51.5 + awayKm / KM_PER_DEGREE, longitude: -0.1 }, accuracy },
  ),
  getKnownPosition: vi.fn(),
  watchPosition: vi.fn(),
  subscribe: vi.fn(),
})

it.each<[number | undefined, number | undefined, number | null | undefined, CheckInDistance]>([
  [1.004, 12, undefined, 'near'],
  [1.006, 12, null, 'far'],
  [1, 12, 0, 'near'],
  [0.5, 12, 500, 'near'],
  [0.6, 12, 500, 'far'],
  [0.9, 2000, undefined, 'near'],
  [2.9, 2000, undefined, 'unclear'],
  [3.1, 2000, undefined, 'far'],
  [undefined, undefined, undefined, 'unknown'],
])(
  '%f km away, known to within %j m, from a meetup with a radius of %j m, people are %s',
  async (awayKm, accuracy, radius, distance) => {
    expect(await canCheckInDistance(createDevice(awayKm, accuracy), '[-0.1, 51.5]', radius)).toBe(distance)
  },
)

it('a precise position from the last five seconds will do, and a meetup without a place needs none', async () => {
  const device = createDevice(0)
  expect(await canCheckInDistance(device, '')).toBe('far')
  expect(device.getCurrentPosition).not.toHaveBeenCalled()
  await canCheckInDistance(device, '[-0.1, 51.5]')
  expect(device.getCurrentPosition).toHaveBeenCalledWith(undefined, { maxAgeMs: 5000, mayAsk: true })
  device.getKnownPosition.mockReturnValue({ accuracy: 2000 })
  await canCheckInDistance(device, '[-0.1, 51.5]')
  expect(device.getCurrentPosition).toHaveBeenLastCalledWith(undefined, { maxAgeMs: 0, mayAsk: true })
})
