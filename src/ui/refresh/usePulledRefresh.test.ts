import { renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { delay } from '@/core/time/timeout'
import { usePulledRefresh } from './usePulledRefresh'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => vi.useRealTimers())

it('hides the spinner a moment after the latest refresh is over, even if that has failed', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const setRefreshSpinner = vi.fn()
  const refresh = () => delay(4000)
  const failLater = () => delay(4000).then(() => Promise.reject(new Error('offline')))
  const { result, rerender } = renderHook((run) => usePulledRefresh(run, setRefreshSpinner), {
    initialProps: refresh,
  })
  const onRefresh = result.current
  onRefresh()
  await vi.advanceTimersByTimeAsync(3000)
  rerender(failLater)
  onRefresh()
  await vi.advanceTimersByTimeAsync(4499)
  expect(setRefreshSpinner.mock.calls).toEqual([[true], [true]])
  await vi.advanceTimersByTimeAsync(1)
  expect(setRefreshSpinner).toHaveBeenLastCalledWith(false)
})
