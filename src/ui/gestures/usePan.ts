import type { GestureConfig, GestureDetail } from '@ionic/core/components'
import { type RefObject, useEffect, useEffectEvent } from 'react'
import { loadWithRetry } from '@/core/loading/loadWithRetry'

export interface PanOptions extends Pick<GestureConfig, 'gestureName' | 'direction'> {
  isEnabled?: boolean
  /** Leaves the finger's way to whatever else it could mean. */
  canStart?: (detail: GestureDetail) => boolean
  onStart: (detail: GestureDetail) => void
  onMove: (detail: GestureDetail) => void
  /** Also when the system takes the finger away. */
  onEnd: (detail: GestureDetail) => void
}

/**
 * Hears how a finger or a pressed mouse moves over an element in one direction, from the first pixel. Nothing scrolls
 * meanwhile. React has no part in it: write to a `Mover`.
 */
export function usePan(
  element: RefObject<HTMLElement | null>,
  { gestureName, direction, isEnabled = true, ...handlers }: PanOptions,
): void {
  const canStart = useEffectEvent((detail: GestureDetail) => handlers.canStart?.(detail) ?? true)
  const start = useEffectEvent((detail: GestureDetail) => handlers.onStart(detail))
  const move = useEffectEvent((detail: GestureDetail) => handlers.onMove(detail))
  const end = useEffectEvent((detail: GestureDetail) => handlers.onEnd(detail))

  useEffect(() => {
    const el = element.current
    if (!isEnabled || !el) return
    let stop: (() => void) | undefined
    let isOver = false
    // Without it, buttons and back presses still do the same.
    const listen = async () => {
      const { createPan } = await loadWithRetry(() => import('./createPan'))
      if (isOver) return
      const pan = createPan({
        el,
        gestureName,
        direction,
        canStart: (detail) => canStart(detail),
        onStart: (detail) => start(detail),
        onMove: (detail) => move(detail),
        onEnd: (detail) => end(detail),
      })
      stop = () => pan.destroy()
    }
    listen().catch(() => {})
    return () => {
      isOver = true
      stop?.()
    }
  }, [element, isEnabled, gestureName, direction])
}
