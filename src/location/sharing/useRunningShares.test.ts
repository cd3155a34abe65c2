import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { deviceClock, hearBackendTime } from '@/core/time/hearBackendTime'
import { useRunningShares } from './useRunningShares'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  deviceClock.aheadMs = 0
  vi.useRealTimers()
})

it.each([
  ['right', 0],
  ['two hours fast', 2],
  ['two hours slow', -2],
])('shares run until they are stopped or their time is up, even if the clock is %s', (_, hours) => {
  const now = Date.now() - hours * 3_600_000
  hearBackendTime(new Date(now).toUTCString())
  const endIn = (seconds: number, isStopped = false) => ({
    seconds,
    expiresAt: new Date(now + 1000 * seconds).toISOString(),
    isStopped,
  })
  const shares = [null, endIn(50, true), endIn(-10), endIn(30), endIn(20)]
  const { result } = renderHook(() => useRunningShares(shares).map(({ seconds }) => seconds))
  const after = (seconds: number) => {
    act(() => void vi.advanceTimersByTime(1000 * seconds))
    return result.current
  }
  // The backend gives its time in whole seconds.
  expect([after(0), after(18), after(4), after(6), after(4)]).toEqual([[30, 20], [30, 20], [30], [30], []])
})
