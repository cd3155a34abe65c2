import { afterEach, expect, it, vi } from 'vitest'
import { deviceClock, hearBackendTime } from './hearBackendTime'
import { TimeMs } from './TimeMs'
import { toDeviceTime } from './toDeviceTime'

const NOON = '2026-05-04T12:00:00.000Z'

afterEach(() => {
  vi.useRealTimers()
  deviceClock.aheadMs = 0
})

it.each([
  ['right', 0, 0],
  // Up to a second less, as responses leave out the fraction of the second.
  ['ten seconds fast', 10, 9],
  ['an hour fast', 3600, 3599],
  ['an hour slow', -3600, -3600],
])('on a phone whose clock is %s, noon comes when it shows noon and %i seconds', (_, offBy, expected) => {
  const now = Date.parse('2026-05-04T08:00:00.000Z')
  vi.useFakeTimers({ now: now + offBy * TimeMs.SECOND })
  hearBackendTime(new Date(now).toUTCString())
  // Some responses don't give the time.
  hearBackendTime(null)
  expect(toDeviceTime(NOON) - Date.parse(NOON)).toBe(expected * TimeMs.SECOND)
})

it('times stay the same from response to response, whatever fraction of the second they leave out', () => {
  const times = [0.9, 3.2, 5].map((seconds) => {
    const now = Date.parse('2026-05-04T08:00:00.000Z') + seconds * TimeMs.SECOND
    vi.useFakeTimers({ now: now + 3.5 * TimeMs.SECOND })
    hearBackendTime(new Date(now).toUTCString())
    return toDeviceTime(NOON)
  })
  expect(new Set(times).size).toBe(1)
})

it('a phone that slept before it read a response knows that its clock is right', () => {
  const askedAt = Date.parse('2026-05-04T08:00:00.000Z')
  vi.useFakeTimers({ now: askedAt + TimeMs.HOUR })
  hearBackendTime(new Date(askedAt).toUTCString(), askedAt)
  expect(toDeviceTime(NOON)).toBe(Date.parse(NOON))
})
