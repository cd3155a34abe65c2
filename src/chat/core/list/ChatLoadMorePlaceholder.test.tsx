import { act, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { TimeMs } from '@/core/time/TimeMs'
import { ChatLoadMorePlaceholder } from './ChatLoadMorePlaceholder'

/** Everything is in view. */
class SimulatedObserver {
  constructor(private readonly notify: (notices: object[]) => void) {}
  observe = () => this.notify([{ isIntersecting: true }])
  disconnect = () => {}
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('IntersectionObserver', SimulatedObserver)
})
afterEach(() => vi.useRealTimers())

it('waits longer after each failure, until the network returns or a page has loaded', async () => {
  const load = vi.fn().mockRejectedValue(new Error('Out of reach'))
  const draw = (neighbour: string) => (
    <ChatLoadMorePlaceholder viewport={{ current: null }} neighbour={neighbour} load={load} />
  )
  const { rerender } = render(draw('1'))
  const countCalls = async (seconds: number) => {
    load.mockClear()
    for (let second = 0; second < seconds; second++)
      await act(() => vi.advanceTimersByTimeAsync(TimeMs.SECOND))
    return load.mock.calls.length
  }
  expect(await countCalls(60)).toBe(5)
  expect(await countCalls(600)).toBe(10)

  act(() => void window.dispatchEvent(new Event('online')))
  expect(await countCalls(1)).toBe(1)
  expect(await countCalls(50)).toBe(0)

  load.mockResolvedValueOnce(undefined)
  await countCalls(10)
  rerender(draw('2'))
  expect(await countCalls(10)).toBe(3)
})
