import { type ReactNode, useEffect, useEffectEvent } from 'react'
import { type CountdownFormat, getTimeLeft, type TimeLeft } from './getTimeLeft'
import { TimeMs } from './TimeMs'
import { useRerender } from './useRerender'

interface Props {
  /** In epoch milliseconds. */
  countdownTime: number
  format?: CountdownFormat
  /** Called when the time comes, but not if it had already passed from the start. */
  onFinish?: () => void
  children: (timeLeft: TimeLeft) => ReactNode
}

/** Draws the time that is left, each second. It stops when the time comes: for another time, give it a new `key`. */
export function Countdown({ countdownTime, format, onFinish, children }: Props) {
  const rerender = useRerender()
  const isOver = useEffectEvent(() => countdownTime <= Date.now())
  const finish = useEffectEvent(() => onFinish?.())

  useEffect(() => {
    if (isOver()) return
    const stop = () => {
      clearInterval(timer)
      document.removeEventListener('visibilitychange', tick)
    }
    const tick = () => {
      rerender()
      if (!isOver()) return
      stop()
      finish()
    }
    const timer = setInterval(tick, TimeMs.SECOND)
    // The timer stood still while the phone slept.
    document.addEventListener('visibilitychange', tick)
    return stop
  }, [rerender])

  return children(getTimeLeft(countdownTime, format))
}
