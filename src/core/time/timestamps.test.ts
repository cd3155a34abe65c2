import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { formatRelativeTimestamp } from './formatRelativeTimestamp'
import { parseTimestamp } from './parseTimestamp'
import { parseTimestampMs } from './parseTimestampMs'

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-06T21:06') })
})
afterEach(() => vi.useRealTimers())

it.each([
  ['a minute ago', '2026-03-06T21:05', '9:05 PM'],
  ['tomorrow', '2026-03-07T08:00', '8:00 AM'],
  ['at midnight', '2026-03-06T00:00', 'Mar 6th 12:00 AM'],
  ['yesterday', '2026-03-05T21:05', 'Mar 5th 9:05 PM'],
  ['when the year began', '2026-01-01T00:00', 'Jan 1, 2026 12:00 AM'],
  ['years ago', '2023-03-05T21:05', 'Mar 5, 2023 9:05 PM'],
])('writes a time %s', (_, time, text) => {
  expect(formatRelativeTimestamp(time)).toBe(text)
  expect(formatRelativeTimestamp(new Date(time).getTime())).toBe(text)
})

it.each([
  ['2023-11-14T22:13:20Z', 1_700_000_000_000],
  ['1700000000000', 1_700_000_000_000],
  // Digits that could be a day in 1999.
  ['1999123123595', 1_999_123_123_595],
  [1_700_000_000_000, 1_700_000_000_000],
  ['abc', Number.NaN],
])('reads the timestamp %j', (timestamp, milliseconds) => {
  expect(parseTimestampMs(timestamp)).toBe(milliseconds)
  expect(parseTimestamp(timestamp).valueOf()).toBe(milliseconds)
})
