import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type Gestures, listenToGestures } from './listenToGestures'

const gestures = {
  press: vi.fn(),
  startDrag: vi.fn(),
  drag: vi.fn(),
  zoom: vi.fn(),
  endGesture: vi.fn(),
  tap: vi.fn(),
} satisfies Gestures
let element: HTMLElement
let stop: () => void

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['requestAnimationFrame', 'cancelAnimationFrame', 'performance'] })
  vi.clearAllMocks()
  element = document.createElement('div')
  element.setPointerCapture = () => {}
  stop = listenToGestures(element, gestures)
})
afterEach(() => void vi.useRealTimers())

const point = (type: string, clientX: number, pointerId = 1) =>
  element.dispatchEvent(new PointerEvent(type, { pointerId, clientX, buttons: type === 'pointerup' ? 0 : 1 }))
/** The test's browser leaves the keys out of this event. */
const wheel = ({ ctrlKey = false, ...init }: WheelEventInit) =>
  element.dispatchEvent(Object.defineProperty(new WheelEvent('wheel', init), 'ctrlKey', { value: ctrlKey }))

it('a finger that hardly moves taps, and one that moves drags', () => {
  point('pointerdown', 10)
  point('pointermove', 13)
  point('pointerup', 13)
  element.click()
  expect(gestures.tap).toHaveBeenCalledOnce()
  expect(gestures.startDrag).not.toHaveBeenCalled()

  point('pointerdown', 10)
  point('pointermove', 30)
  point('pointerup', 30)
  element.click()
  expect(gestures.startDrag).toHaveBeenCalledWith({ x: 10, y: 0 })
  expect(gestures.drag).toHaveBeenCalledWith({ x: 30, y: 0 })
  expect(gestures.endGesture).toHaveBeenCalledOnce()
  expect(gestures.tap).toHaveBeenCalledOnce()
})

it('two fingers zoom in as they move apart, and the one that stays goes on dragging', () => {
  point('pointerdown', 0, 1)
  point('pointerdown', 100, 2)
  point('pointermove', 200, 2)
  expect(gestures.zoom).toHaveBeenCalledWith(2)
  point('pointerup', 200, 2)
  expect(gestures.endGesture).not.toHaveBeenCalled()
  point('pointermove', 1, 1)
  expect(gestures.startDrag).toHaveBeenCalledWith({ x: 0, y: 0 })
  point('pointerup', 1, 1)
  expect(gestures.endGesture).toHaveBeenCalledOnce()
})

it.each([
  ['the wheel is turned forwards', { deltaY: -100 }, 1.19],
  ['the wheel is turned back', { deltaY: 100 }, 0.84],
  ['two fingers on a trackpad move apart', { deltaY: -20, ctrlKey: true }, 1.19],
])('when %s, the ground has changed its size by the time it comes to rest', (_, turn, size) => {
  wheel(turn)
  vi.advanceTimersByTime(2000)
  const factor = gestures.zoom.mock.calls.reduce((product, [factor]) => product * factor, 1)
  expect(factor).toBeCloseTo(size, 2)
  expect(gestures.endGesture).toHaveBeenCalledOnce()
})

it('two quick taps on the same spot make the ground twice as large', () => {
  const tap = (clientX: number) => element.dispatchEvent(new MouseEvent('click', { clientX }))
  tap(10)
  tap(100)
  vi.advanceTimersByTime(2000)
  expect(gestures.zoom).not.toHaveBeenCalled()
  tap(105)
  vi.advanceTimersByTime(2000)
  const factor = gestures.zoom.mock.calls.reduce((product, [factor]) => product * factor, 1)
  expect(factor).toBeCloseTo(2)
  expect(gestures.tap).toHaveBeenCalledTimes(3)
})

it('a drag goes on after the wheel was turned during it', () => {
  point('pointerdown', 10)
  point('pointermove', 30)
  wheel({ deltaY: -100 })
  vi.advanceTimersByTime(2000)
  expect(gestures.endGesture).not.toHaveBeenCalled()
  point('pointermove', 40)
  expect(gestures.startDrag).toHaveBeenLastCalledWith({ x: 30, y: 0 })
  expect(gestures.drag).toHaveBeenLastCalledWith({ x: 40, y: 0 })
  point('pointerup', 40)
  expect(gestures.endGesture).toHaveBeenCalledOnce()
})

it('reports nothing more once it has been stopped', () => {
  wheel({ deltaY: 100 })
  stop()
  point('pointerdown', 10)
  element.click()
  vi.advanceTimersByTime(2000)
  for (const gesture of Object.values(gestures)) expect(gesture).not.toHaveBeenCalled()
})
