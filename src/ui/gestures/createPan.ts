import { createGesture } from '@ionic/core/components'
import { TAP_DRIFT } from './TAP_DRIFT'

/** How far, in pixels, a finger is from where it came down. */
export interface PanDetail {
  deltaX: number
  deltaY: number
  event: UIEvent
}

export interface PanOptions {
  gestureName: string
  direction: 'x' | 'y'
  /** Return false to leave the gesture to whatever else it could mean, such as scrolling. */
  onStart: (detail: PanDetail) => unknown
  onMove: (detail: PanDetail) => void
  /**
   * Also called when the system takes the touch away, for its own back gesture or a screenshot. The finger then counts
   * as back at its start, since the page must not close as well.
   */
  onEnd: (detail: PanDetail) => void
}

const prevent = (event: Event) => {
  event.preventDefault()
  event.stopPropagation()
}

/** Suppresses the click that the browser sends when the mouse button is released after a drag. */
function ignoreClick() {
  window.addEventListener('click', prevent, { capture: true })
  setTimeout(() => window.removeEventListener('click', prevent, { capture: true }))
}

/** Returns a function that stops listening. */
export function createPan(
  el: HTMLElement,
  { gestureName, direction, onStart, onMove, onEnd }: PanOptions,
): () => void {
  // Ionic's gesture counts from the point where it recognised the gesture, some pixels after the start.
  let startX = 0
  let startY = 0
  let isOurs = false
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
    canStart(detail) {
      // After a right click, some browsers don't report when the button is released: the page would stick to the mouse.
      if ((detail.event as MouseEvent).button > 0) return false
      startX = detail.currentX
      startY = detail.currentY
      return true
    },
    onStart(detail) {
      isOurs = onStart(toDetail(detail)) !== false
    },
    onMove: (detail) => isOurs && onMove(toDetail(detail)),
    onEnd(detail) {
      if (!isOurs) return
      isOurs = false
      const end = toDetail(detail)
      const isPull = Math.hypot(end.deltaX, end.deltaY) > TAP_DRIFT
      if (end.event.type === 'mouseup' && isPull) ignoreClick()
      onEnd(end.event.type === 'touchcancel' ? { ...end, deltaX: 0, deltaY: 0 } : end)
    },
  })
  gesture.enable()

  // Listens on the parent, to be called after Ionic's own listener, which decides on the first move.
  const parent = el.parentElement!
  const keepFromScrolling = (event: TouchEvent) => {
    if (!isOurs || !event.cancelable) return
    const { clientX, clientY } = event.touches[0]!
    // An iPhone reports every pixel, and would send no click after a tap whose small moves were prevented.
    if (Math.hypot(clientX - startX, clientY - startY) > TAP_DRIFT) event.preventDefault()
  }
  parent.addEventListener('touchmove', keepFromScrolling, { passive: false })
  // Otherwise the browser would drag a link or picture along, and send no more mouse moves.
  el.addEventListener('dragstart', prevent)
  return () => {
    gesture.destroy()
    parent.removeEventListener('touchmove', keepFromScrolling)
    el.removeEventListener('dragstart', prevent)
  }
}
