import { useSyncExternalStore } from 'react'
import { TimeMs } from './TimeMs'

const listeners = new Set<() => void>()
let timer: ReturnType<typeof setInterval> | undefined

const tick = () => {
  for (const listener of listeners) listener()
}

function subscribe(listener: () => void) {
  listeners.add(listener)
  if (!timer) {
    timer = setInterval(tick, TimeMs.MINUTE)
    // The timer stood still while the phone slept.
    document.addEventListener('visibilitychange', tick)
  }
  return () => {
    listeners.delete(listener)
    if (listeners.size) return
    clearInterval(timer)
    timer = undefined
    document.removeEventListener('visibilitychange', tick)
  }
}

/**
 * What the current time means to a component, such as `useClock((now) => now >= endTime)`. All components share one
 * clock, which ticks every minute, and re-render only when their answer changes. So the answer has to be a plain value,
 * not an object.
 */
export const useClock = <Answer extends string | number | boolean | null>(
  read: (now: number) => Answer,
): Answer => useSyncExternalStore(subscribe, () => read(Date.now()))
