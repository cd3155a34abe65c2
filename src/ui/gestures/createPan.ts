import { createGesture } from '@ionic/core/components'

/** How far, in pixels, a finger is from where it came down. */
export interface PanDetail {
  deltaX: number
  deltaY: number
  event: UIEvent
}

export interface PanOptions {
  gestureName: string
  direction: 'x' | 'y'
  /** Asked when the finger comes down. With false, its way is left to whatever else it could mean. */
  canStart?: (detail: PanDetail) => boolean
  onStart: (detail: PanDetail) => void
  onMove: (detail: PanDetail) => void
  /** Also when the system takes the finger away. */
  onEnd: (detail: PanDetail) => void
}

/** Returns a function that stops listening. */
export function createPan(
  el: HTMLElement,
  { gestureName, direction, canStart, onStart, onMove, onEnd }: PanOptions,
): () => void {
  // The recogniser itself counts from where it was sure of the gesture, some pixels later.
  let startX = 0
  let startY = 0
  const toDetail = ({
    currentX,
    currentY,
    event,
  }: {
    currentX: number
    currentY: number
    event: UIEvent
  }) => ({
    deltaX: currentX - startX,
    deltaY: currentY - startY,
    event,
  })
  const gesture = createGesture({
    el,
    gestureName,
    direction,
    threshold: 1,
    disableScroll: true,
    canStart(detail) {
      startX = detail.currentX
      startY = detail.currentY
      return canStart?.(toDetail(detail)) ?? true
    },
    onStart: (detail) => onStart(toDetail(detail)),
    onMove: (detail) => onMove(toDetail(detail)),
    onEnd: (detail) => onEnd(toDetail(detail)),
  })
  gesture.enable()
  return () => gesture.destroy()
}
