import { afterEach, expect, it, vi } from 'vitest'
import { hearBackendTime } from './hearBackendTime'
import { TimeMs } from './TimeMs'
import { toDeviceTime } from './toDeviceTime'

const NOON = '2026-05-04T12:00:00.000Z'

afterEach(() => {
  vi.useRealTimers()
  hearBackendTime(new Date().toUTCString())
})

it.each([
  ['right', 0, 0],
  ['a second or two off', 2, 0],
  ['ten seconds fast', 10, 10],
  ['an hour fast', 3600, 3600],
  ['an hour slow', -3600, -3600],
])('on a phone whose clock is %s, noon comes when it shows noon and %i seconds', (_, offBy, expected) => {
  const now = Date.parse('2026-05-04T08:00:00.000Z')
  vi.useFakeTimers({ now: now + offBy * TimeMs.SECOND })
  hearBackendTime(new Date(now).toUTCString())
  // Some responses don't give the time.
  hearBackendTime(null)
  expect(toDeviceTime(NOON) - Date.parse(NOON)).toBe(expected * TimeMs.SECOND)
})

it('a phone that slept before it read a response knows that its clock is right', () => {
  const askedAt = Date.parse('2026-05-04T08:00:00.000Z')
  vi.useFakeTimers({ now: askedAt + TimeMs.HOUR })
  hearBackendTime(new Date(askedAt).toUTCString(), askedAt)
  expect(toDeviceTime(NOON)).toBe(Date.parse(NOON))
})
