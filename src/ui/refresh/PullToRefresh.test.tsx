import { act, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { PTR_GESTURE_RESTRICTED_ATTRIBUTE } from './PTR_GESTURE_RESTRICTED_ATTRIBUTE'
import { PullToRefresh } from './PullToRefresh'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => vi.useRealTimers())

type Point = [x: number, y: number]

function start(triggerDistancePx?: number) {
  const wrapper = document.createElement('div')
  wrapper.innerHTML = `<div><p></p><p ${PTR_GESTURE_RESTRICTED_ATTRIBUTE}><img></p></div>`
  document.body.replaceChildren(wrapper)
  const viewport = wrapper.querySelector('div')!
  const [translateContainer, onRefresh] = [vi.fn(), vi.fn()]
  const { unmount } = render(
    <PullToRefresh
      viewportWrapper={wrapper}
      scrollableViewport={viewport}
      translateContainer={translateContainer}
      triggerDistancePx={triggerDistancePx}
      onRefresh={onRefresh}
    />,
  )
  const touch = (type: string, points: Point[], target: Element = viewport) => {
    const touches = points.map(([screenX, screenY]) => ({ screenX, screenY }))
    const event = Object.assign(new Event(type, { bubbles: true, cancelable: true }), { touches })
    act(() => target.dispatchEvent(event))
    return event
  }
  /** Drags a finger. Returns how far the content moved, and whether the list was kept from scrolling. */
  const drag = (way: Point[], { from = 'p', end = 'touchend' } = {}) => {
    translateContainer.mockClear()
    const target = viewport.querySelector(from)!
    touch('touchstart', [[100, 100]], target)
    const moves = way.map(([x, y]) => touch('touchmove', [[100 + x, 100 + y]], target))
    const furthest = Math.max(0, ...translateContainer.mock.calls.map(([offset]) => offset))
    touch(end, [], target)
    return { furthest, isCancelled: moves.some((move) => move.defaultPrevented) }
  }
  return { wrapper, viewport, translateContainer, onRefresh, unmount, touch, drag }
}

it.each([
  [undefined, 126, 0],
  [undefined, 126.25, 1],
  [0, 127, 1],
  [70, 176, 0],
  [70, 178, 1],
])('with a trigger distance of %s px, a drag of %d px refreshes %i times', (trigger, distance, times) => {
  const { drag, onRefresh, translateContainer } = start(trigger)
  expect(drag([[0, distance]]).furthest).toBe(Math.round(distance * 0.4))
  expect(translateContainer).toHaveBeenLastCalledWith(0, true)
  expect(onRefresh).toHaveBeenCalledTimes(times)
})

it.each<[string, Parameters<ReturnType<typeof start>['drag']>, object, number]>([
  ['scrolls up from the top', [[[0, -200]]], { furthest: 0, isCancelled: false }, 0],
  ['trembles during a tap', [[[1, 4]]], { furthest: 2, isCancelled: false }, 0],
  [
    'comes back above its start',
    [
      [
        [0, 200],
        [0, -1],
      ],
    ],
    { furthest: 80, isCancelled: true },
    0,
  ],
  [
    'is taken away by the system',
    [[[0, 200]], { end: 'touchcancel' }],
    { furthest: 80, isCancelled: true },
    0,
  ],
  [
    'wobbles sideways',
    [
      [
        [30, 20],
        [30, 200],
      ],
    ],
    { furthest: 80, isCancelled: true },
    1,
  ],
  [
    'swipes a carousel',
    [
      [
        [30, 20],
        [30, 200],
      ],
      { from: 'img' },
    ],
    { furthest: 0, isCancelled: false },
    0,
  ],
  [
    'pulls at a carousel',
    [
      [
        [20, 20],
        [90, 200],
      ],
      { from: 'img' },
    ],
    { furthest: 80, isCancelled: true },
    1,
  ],
])('a finger that %s', (_, way, result, refreshes) => {
  const { drag, onRefresh } = start()
  expect(drag(...way)).toEqual(result)
  expect(onRefresh).toHaveBeenCalledTimes(refreshes)
  // The next pull works as usual.
  vi.advanceTimersByTime(3000)
  drag([[0, 200]])
  expect(onRefresh).toHaveBeenCalledTimes(refreshes + 1)
})

it('ignores a list that was already scrolled down when the pull began, and does not refresh twice at once', () => {
  const { drag, onRefresh, viewport } = start()
  viewport.scrollTop = 10
  expect(drag([[0, 300]])).toEqual({ furthest: 0, isCancelled: false })
  viewport.scrollTop = 0
  drag([[0, 300]])
  vi.advanceTimersByTime(2999)
  drag([[0, 300]])
  expect(onRefresh).toHaveBeenCalledTimes(1)
  vi.advanceTimersByTime(1)
  drag([[0, 300]])
  expect(onRefresh).toHaveBeenCalledTimes(2)
})

it('turns its arrow when a release would refresh, and puts the content back when it is unmounted', () => {
  const { wrapper, touch, translateContainer, onRefresh, unmount } = start()
  const getLook = () => wrapper.querySelector('[id^="ptr-ui-"]:first-child span')?.className
  const atRest = getLook()
  touch('touchstart', [[0, 0]])
  touch('touchmove', [[0, 200]])
  expect(getLook()).not.toBe(atRest)
  touch('touchmove', [[0, 50]])
  expect(getLook()).toBe(atRest)

  unmount()
  expect(getLook()).toBeUndefined()
  expect(translateContainer).toHaveBeenLastCalledWith(0, true)
  translateContainer.mockClear()
  touch('touchmove', [[0, 200]])
  touch('touchend', [])
  expect(translateContainer).not.toHaveBeenCalled()
  expect(onRefresh).not.toHaveBeenCalled()
})
