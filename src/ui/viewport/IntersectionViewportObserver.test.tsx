import { render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { IntersectionViewportObserver } from './IntersectionViewportObserver'
import { IntersectionViewportProvider } from './IntersectionViewportProvider'

/** Stands in for the browser's `IntersectionObserver`: the test decides what is in view. */
let scroll: (isInView: boolean) => void
let root: Element | null

class SimulatedObserver {
  constructor(notify: (notices: object[]) => void, options: { root: Element }) {
    root = options.root
    scroll = (isIntersecting) => notify([{ isIntersecting }])
  }
  observe() {}
  disconnect() {
    scroll = () => {}
  }
}

const heard: string[] = []
const onElementEnter = () => heard.push('enter')
const onElementLeave = () => heard.push('leave')

beforeEach(() => {
  heard.length = 0
  vi.useFakeTimers()
  vi.stubGlobal('IntersectionObserver', SimulatedObserver)
})
afterEach(() => vi.useRealTimers())

const wait = (milliseconds: number) => vi.advanceTimersByTime(milliseconds)

it('counts what stays in view or out of it for half a second', () => {
  const { unmount } = render(<IntersectionViewportObserver {...{ onElementEnter, onElementLeave }} />)
  const steps: [isInView: boolean, milliseconds: number, heard: string[]][] = [
    [false, 900, []],
    [true, 499, []],
    [false, 900, []],
    [true, 500, ['enter']],
    [false, 499, ['enter']],
    [true, 500, ['enter', 'enter']],
    [false, 500, ['enter', 'enter', 'leave']],
    [true, 100, ['enter', 'enter', 'leave']],
  ]
  for (const [isInView, milliseconds, expected] of steps) {
    scroll(isInView)
    wait(milliseconds)
    expect(heard).toEqual(expected)
  }
  unmount()
  wait(900)
  expect(heard).toHaveLength(3)
})

it('can report at once, and only the first time', () => {
  render(
    <IntersectionViewportObserver
      {...{ onElementEnter, onElementLeave }}
      delayMs={0}
      stopObservingAfterIntersected
    />,
  )
  for (const isInView of [true, false, true]) {
    scroll(isInView)
    wait(0)
  }
  expect(heard).toEqual(['enter'])
})

it('observes within the nearest viewport, or else within whatever scrolls around it or the window', () => {
  const row = <IntersectionViewportObserver>Row</IntersectionViewportObserver>
  const { rerender } = render(
    <IntersectionViewportProvider className="feed">
      <div style={{ overflowY: 'auto' }}>{row}</div>
    </IntersectionViewportProvider>,
  )
  expect(root?.className).toBe('feed')
  rerender(
    <main style={{ overflowY: 'auto' }}>
      <div style={{ overflowY: 'hidden' }}>{row}</div>
    </main>,
  )
  expect(root).toBe(screen.getByRole('main'))
  rerender(row)
  expect(root).toBeNull()
})
