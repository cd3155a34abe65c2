import { useEffect } from 'react'
import { useRedraw } from '@/core/time/useRedraw'

/** Draws the component again after so many milliseconds, counted anew each time that it is drawn. With `null`, it stays. */
export function useRedrawIn(delayMs: number | null): void {
  const redraw = useRedraw()
  useEffect(() => {
    if (delayMs === null) return
    const timer = setTimeout(redraw, delayMs)
    return () => clearTimeout(timer)
  })
}
