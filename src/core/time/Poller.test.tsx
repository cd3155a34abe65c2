import { render } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { Poller } from './Poller'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

it.each([
  [15_000, 15_000],
  [undefined, 10_000],
  [0, 10_000],
])('with an interval of %s ms, calls every %i ms until it is unmounted', (intervalTimeMs, interval) => {
  // Never resolves: the next call must not wait for it.
  const refresh = vi.fn(() => new Promise(() => {}))
  const { unmount } = render(<Poller pollingFn={refresh} intervalTimeMs={intervalTimeMs} />)
  vi.advanceTimersByTime(interval - 1)
  expect(refresh).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(refresh).toHaveBeenCalledTimes(1)
  vi.advanceTimersByTime(2 * interval)
  expect(refresh).toHaveBeenCalledTimes(3)
  unmount()
  vi.advanceTimersByTime(2 * interval)
  expect(refresh).toHaveBeenCalledTimes(3)
})
