import { type RefObject, useEffect, useEffectEvent } from 'react'
import { loadWithRetry } from '@/core/loading/loadWithRetry'
import type { PanDetail, PanOptions } from './createPan'

/**
 * Reports how a finger or a pressed mouse moves over an element in one direction, from the first pixel. Nothing scrolls
 * during that time. To follow the finger without re-renders, move an `AnimatedElement`.
 */
export function usePan(
  element: RefObject<HTMLElement | null>,
  { gestureName, direction, isEnabled = true, ...handlers }: PanOptions & { isEnabled?: boolean },
): void {
  const start = useEffectEvent((detail: PanDetail) => handlers.onStart(detail))
  const move = useEffectEvent((detail: PanDetail) => handlers.onMove(detail))
  const end = useEffectEvent((detail: PanDetail) => handlers.onEnd(detail))

  useEffect(() => {
    const el = element.current
    if (!isEnabled || !el) return
    let stop: (() => void) | undefined
    let isOver = false
    const listen = async () => {
      const { createPan } = await loadWithRetry(() => import('./createPan'))
      if (isOver) return
      stop = createPan(el, {
        gestureName,
        direction,
        onStart: (detail) => start(detail),
        onMove: (detail) => move(detail),
        onEnd: (detail) => end(detail),
      })
    }
    // If the download fails, only the gesture is missing: buttons and back presses do the same.
    listen().catch(() => {})
    return () => {
      isOver = true
      stop?.()
    }
  }, [element, isEnabled, gestureName, direction])
}
