import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import {
  getEventConciseDateRange,
  getEventDateAndTimeRange,
  getEventDateRange,
  getEventTimeRange,
} from './formatMeetupTimes'

beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-01-10T12:00') }))
afterEach(() => vi.useRealTimers())

it.each([
  ['2026-03-05T18:00', '2026-03-05T19:00', 'Mar 5, 2026', 'Mar 5, 2026  6:00 PM - 7:00 PM'],
  ['2026-03-05T18:00', '2026-03-06T01:00', 'Mar 5 - Mar 6', 'Mar 5 6:00 PM - Mar 6 1:00 AM'],
  ['2025-03-05T18:00', '2025-03-06T01:00', 'Mar 5, 2025 - Mar 6, 2025', 'Mar 5 6:00 PM - Mar 6 1:00 AM'],
  [
    '2026-12-31T20:00',
    '2027-01-01T02:00',
    'Dec 31, 2026 - Jan 1, 2027',
    'Dec 31, 2026 8:00 PM - Jan 1, 2027 2:00 AM',
  ],
  ['2026-03-05T18:00', null, 'Mar 5, 2026', 'Mar 5, 2026  6:00 PM'],
])('writes %s to %s', (start, end, dates, datesAndTimes) => {
  const times = { eventTime: new Date(start).toISOString(), eventEndTime: end && new Date(end).toISOString() }
  expect(getEventConciseDateRange(times)).toBe(dates)
  expect(getEventDateAndTimeRange(times)).toBe(datesAndTimes)
})

it('writes days and times separately', () => {
  const times = { eventTime: '2026-03-05T18:00', eventEndTime: '2026-03-06T01:00' }
  expect(getEventDateRange(times)).toBe('Mar 5, 2026 - Mar 6, 2026')
  expect(getEventTimeRange(times)).toBe('6:00 PM - 1:00 AM')
})
