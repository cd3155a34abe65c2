import { fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { UIButton } from '../buttons/UIButton'
import { LongPressable } from './LongPressable'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

const touch = (clientX: number) => ({ changedTouches: [{ clientX, clientY: 0 }] })

it.each([
  { ms: 350, drift: 0, presses: 1 },
  { ms: 349, drift: 0, presses: 0 },
  { ms: 350, drift: 5, presses: 1 },
  { ms: 350, drift: 6, presses: 0 },
])('a press of $ms ms that drifts by $drift px is reported $presses times', ({ ms, drift, presses }) => {
  const onLongPress = vi.fn()
  render(<LongPressable onLongPress={onLongPress}>Comment</LongPressable>)
  const content = screen.getByText('Comment')

  fireEvent.touchStart(content, touch(100))
  fireEvent.touchMove(content, touch(100 - drift))
  vi.advanceTimersByTime(ms)
  const isTap = fireEvent.touchEnd(content, touch(100 - drift))
  expect(isTap, 'the browser makes a tap of it').toBe(presses === 0)
  vi.advanceTimersByTime(1000)
  expect(onLongPress).toHaveBeenCalledTimes(presses)

  fireEvent.mouseDown(content, { clientX: 100 })
  fireEvent.mouseMove(content, { clientX: 100 + drift })
  vi.advanceTimersByTime(ms)
  fireEvent.mouseUp(content)
  vi.advanceTimersByTime(1000)
  expect(onLongPress).toHaveBeenCalledTimes(2 * presses)
})

it('leaves a right click to the browser’s own menu', () => {
  const onLongPress = vi.fn()
  render(<LongPressable onLongPress={onLongPress}>Comment</LongPressable>)
  fireEvent.mouseDown(screen.getByText('Comment'), { button: 2 })
  vi.advanceTimersByTime(1000)
  expect(onLongPress).not.toHaveBeenCalled()
})

it('lets people tap what is inside it after a long press', () => {
  const onLongPress = vi.fn()
  render(
    <LongPressable onLongPress={onLongPress}>
      Message
      <LongPressable onLongPress={vi.fn()}>Reaction</LongPressable>
    </LongPressable>,
  )
  const message = screen.getByText('Message')
  fireEvent.touchStart(message, touch(0))
  vi.advanceTimersByTime(350)
  fireEvent.touchEnd(message, touch(0))
  expect(onLongPress).toHaveBeenCalled()

  const reaction = screen.getByText('Reaction')
  fireEvent.touchStart(reaction, touch(0))
  expect(fireEvent.touchEnd(reaction, touch(0)), 'the browser makes a tap of it').toBe(true)
})

it('leaves a slow tap to the button under the finger', () => {
  const onLongPress = vi.fn()
  render(
    <LongPressable onLongPress={onLongPress}>
      <UIButton>Join</UIButton>
    </LongPressable>,
  )
  const join = screen.getByText('Join')
  fireEvent.touchStart(join, touch(0))
  vi.advanceTimersByTime(1000)
  expect(fireEvent.touchEnd(join, touch(0)), 'the browser makes a tap of it').toBe(true)
  expect(onLongPress).not.toHaveBeenCalled()
})
