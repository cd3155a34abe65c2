import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { useRunningShare } from './useRunningShare'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('the first share counts that is neither stopped nor over, until its very end', () => {
  const endIn = (seconds: number, isStopped = false) => ({
    seconds,
    expiresAt: new Date(Date.now() + 1000 * seconds).toISOString(),
    isStopped,
  })
  const shares = [null, endIn(50, true), endIn(-1), endIn(20), endIn(30)]
  const { result } = renderHook(() => useRunningShare(shares)?.seconds)
  const after = (milliseconds: number) => {
    act(() => void vi.advanceTimersByTime(milliseconds))
    return result.current
  }
  expect([after(0), after(19_990), after(20), after(9980), after(20)]).toEqual([20, 20, 30, 30, undefined])
})
