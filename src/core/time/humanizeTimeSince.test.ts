import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { formatTimeAgo } from './formatTimeAgo'
import { deviceClock, hearBackendTime } from './hearBackendTime'
import { humanizeTimeSince } from './humanizeTimeSince'
import { TimeMs } from './TimeMs'

beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-06T21:06') }))
afterEach(() => void vi.useRealTimers())

it.each([
  [-5 * TimeMs.MINUTE, 'en', '0 seconds'],
  [TimeMs.MINUTE - 1, 'en', '59 seconds'],
  [TimeMs.MINUTE, 'en', '1 minute'],
  [TimeMs.DAY - 1, 'de', '23 Stunden'],
  [13 * TimeMs.DAY, 'en', '1 week'],
  [364 * TimeMs.DAY, 'en', '11 months'],
  [800 * TimeMs.DAY, 'xx', '2 years'],
  [Number.NaN, 'en', ''],
])('writes %i ms in "%s" as "%s"', (elapsed, language, text) => {
  expect(humanizeTimeSince(Date.now() - elapsed, language)).toBe(text)
})

it.each([
  ['en', '2 days ago'],
  ['de', 'vor 2 Tagen'],
  ['pl', '2 dni temu'],
  ['ja', '2 日前'],
])('writes in "%s" how long ago it was', (language, text) => {
  expect(formatTimeAgo(Date.now() - 2 * TimeMs.DAY, language)).toBe(text)
})

it('writes how old something is on a phone whose clock is ten minutes fast', () => {
  const backendNow = Date.now() - 10 * TimeMs.MINUTE
  hearBackendTime(new Date(backendNow).toUTCString())
  expect(humanizeTimeSince(backendNow - TimeMs.MINUTE, 'en')).toBe('1 minute')
  deviceClock.aheadMs = 0
})
