import { type MouseEvent, type ReactNode, type TouchEvent, useEffect, useRef } from 'react'
import button from '../buttons/UIButton.module.css'
import { TAP_DRIFT } from '../gestures/TAP_DRIFT'

interface Props {
  onLongPress: () => void
  longPressDurationMs?: number
  className?: string
  children: ReactNode
}

const getPoint = (event: TouchEvent | MouseEvent) =>
  'changedTouches' in event ? event.changedTouches[0]! : event

/**
 * Reports long presses on its content, by finger or mouse. Short taps still reach the content, and so do slow ones on a
 * `UIButton` in it.
 */
export function LongPressable({ onLongPress, longPressDurationMs = 350, className, children }: Props) {
  const press = useRef<{ x: number; y: number; timer: ReturnType<typeof setTimeout> }>(undefined)
  const wasLong = useRef(false)

  const end = () => {
    clearTimeout(press.current?.timer)
    press.current = undefined
  }
  useEffect(() => () => clearTimeout(press.current?.timer), [])

  const start = (event: TouchEvent | MouseEvent) => {
    event.stopPropagation()
    end()
    wasLong.current = false
    if ((event.target as Element).closest(`.${button.button}`)) return
    // A right click opens the browser's own menu, and some browsers don't report when the button is released.
    if ('button' in event && event.button !== 0) return
    const { clientX: x, clientY: y } = getPoint(event)
    const report = () => {
      wasLong.current = true
      onLongPress()
    }
    press.current = { x, y, timer: setTimeout(report, longPressDurationMs) }
  }

  const move = (event: TouchEvent | MouseEvent) => {
    if (!press.current) return
    const { clientX, clientY } = getPoint(event)
    const drift = Math.max(Math.abs(clientX - press.current.x), Math.abs(clientY - press.current.y))
    if (drift > TAP_DRIFT) end()
  }

  const liftFinger = (event: TouchEvent) => {
    // As in `start`: an outer `LongPressable` doesn't know about this touch, and may remember an earlier long press.
    event.stopPropagation()
    end()
    // Otherwise the browser sends a tap to whatever is under the finger by then, such as a dialog that the press has
    // opened. After a scroll there is no tap, and nothing to prevent.
    if (wasLong.current && event.cancelable) event.preventDefault()
  }

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: holding is a short cut for pointers
    <div
      role="presentation"
      className={className}
      onTouchStart={start}
      onTouchMove={move}
      onTouchEnd={liftFinger}
      onTouchCancel={end}
      onMouseDown={start}
      onMouseMove={move}
      onMouseUp={end}
      onMouseLeave={end}
    >
      {children}
    </div>
  )
}
