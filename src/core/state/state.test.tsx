import { render, renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { isDefined } from './isDefined'
import { OnMount } from './OnMount'
import { usePrevious } from './usePrevious'

it('counts only null and undefined as missing', () => {
  expect([0, '', false, null, undefined].filter(isDefined)).toEqual([0, '', false])
})

it('remembers the value of the previous render', () => {
  const { result, rerender } = renderHook(usePrevious<number>, { initialProps: 1 })
  expect(result.current).toBeUndefined()
  rerender(2)
  expect(result.current).toBe(1)
  rerender(2)
  expect(result.current).toBe(2)
})

it('calls `onMount` once', () => {
  const [first, later] = [vi.fn(), vi.fn()]
  const { rerender, unmount } = render(<OnMount onMount={first} />)
  rerender(<OnMount onMount={later} />)
  unmount()
  expect(first).toHaveBeenCalledTimes(1)
  expect(later).not.toHaveBeenCalled()
})
