import { useEffect } from 'react'
import { useRedraw } from '@/core/time/useRedraw'

/**
 * Renders the component again after this many milliseconds, which start anew with each render. With `null`, it doesn't.
 */
export function useRedrawIn(delayMs: number | null): void {
  const redraw = useRedraw()
  useEffect(() => {
    if (delayMs === null) return
    const timer = setTimeout(redraw, delayMs)
    return () => clearTimeout(timer)
  })
}
