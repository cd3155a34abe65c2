import { useEffect } from 'react'
import { useRerender } from '@/core/time/useRerender'

/**
 * Renders the component again after this many milliseconds, which start anew with each render. With `null`, it doesn't.
 */
export function useRerenderIn(delayMs: number | null): void {
  const rerender = useRerender()
  useEffect(() => {
    if (delayMs === null) return
    const timer = setTimeout(rerender, delayMs)
    return () => clearTimeout(timer)
  })
}
