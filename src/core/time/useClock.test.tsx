import { act, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { TimeMs } from './TimeMs'
import { useClock } from './useClock'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

interface Props {
  time: number
  onDraw: (isOver: boolean) => void
}
const Part = ({ time, onDraw }: Props) => {
  onDraw(useClock((now) => now >= time))
  return null
}

it('serves many components with one timer, and re-renders only those whose answer changes', () => {
  const [first, second] = [vi.fn(), vi.fn()]
  const start = Date.now()
  const { unmount } = render(
    <>
      <Part time={start + 2 * TimeMs.MINUTE} onDraw={first} />
      <Part time={start + 5 * TimeMs.MINUTE} onDraw={second} />
    </>,
  )
  expect(vi.getTimerCount()).toBe(1)
  act(() => vi.advanceTimersByTime(3 * TimeMs.MINUTE))
  expect(first.mock.calls).toEqual([[false], [true]])
  expect(second.mock.calls).toEqual([[false]])

  // The timer stood still while the phone slept.
  vi.setSystemTime(start + TimeMs.HOUR)
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
  expect(second).toHaveBeenLastCalledWith(true)
  unmount()
  expect(vi.getTimerCount()).toBe(0)
})
