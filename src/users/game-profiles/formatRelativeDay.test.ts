import { afterEach, expect, it, vi } from 'vitest'
import { formatRelativeDay } from './formatRelativeDay'

afterEach(() => void vi.useRealTimers())

it.each([
  ['earlier on the same day', new Date(2026, 4, 5, 0, 1), 'today'],
  ['late on the day before', new Date(2026, 4, 4, 23, 59), 'yesterday'],
  ['three days ago', new Date(2026, 4, 2, 12), '2+ days ago'],
  ['years ago', new Date(2022, 2, 27), '2+ days ago'],
  ['tomorrow, because of a wrong clock', new Date(2026, 4, 6, 12), 'today'],
])('somebody who played %s', (_, time, text) => {
  vi.useFakeTimers({ now: new Date(2026, 4, 5, 0, 30) })
  expect(formatRelativeDay(time.getTime())).toBe(text)
})
