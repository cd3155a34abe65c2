import { render } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { RefreshAt } from './RefreshAt'
import { TimeMs } from './TimeMs'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => vi.useRealTimers())

it.each([
  ['is near', TimeMs.MINUTE, TimeMs.MINUTE],
  ['is further away than a timer reaches', 30 * TimeMs.DAY, 2_147_483_647],
])('calls once for a time that %s', (_, distance, delay) => {
  const onFinished = vi.fn()
  render(<RefreshAt refreshAt={Date.now() + distance} onFinished={onFinished} />)
  vi.advanceTimersByTime(delay - 1)
  expect(onFinished).not.toHaveBeenCalled()
  vi.advanceTimersByTime(TimeMs.MINUTE)
  document.dispatchEvent(new Event('visibilitychange'))
  vi.advanceTimersByTime(TimeMs.MINUTE)
  expect(onFinished).toHaveBeenCalledTimes(1)
})

it('calls at once for a time that has passed', () => {
  const onFinished = vi.fn()
  render(<RefreshAt refreshAt="2020-01-01T00:00:00Z" onFinished={onFinished} />)
  vi.advanceTimersByTime(0)
  expect(onFinished).toHaveBeenCalledTimes(1)
})

it('keeps to the same time with a new callback, and after the phone was asleep', () => {
  const [first, second] = [vi.fn(), vi.fn()]
  const refreshAt = new Date(Date.now() + TimeMs.HOUR)
  const { rerender, unmount } = render(<RefreshAt refreshAt={refreshAt} onFinished={first} />)
  vi.advanceTimersByTime(TimeMs.MINUTE)
  rerender(<RefreshAt refreshAt={refreshAt} onFinished={second} />)
  vi.setSystemTime(refreshAt)
  document.dispatchEvent(new Event('visibilitychange'))
  vi.advanceTimersByTime(0)
  expect(first).not.toHaveBeenCalled()
  expect(second).toHaveBeenCalledTimes(1)

  rerender(<RefreshAt refreshAt={Date.now() + TimeMs.MINUTE} onFinished={second} />)
  unmount()
  vi.advanceTimersByTime(TimeMs.HOUR)
  expect(second).toHaveBeenCalledTimes(1)
})
