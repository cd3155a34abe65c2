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
  /** With false, the finger's way is left to whatever else it could mean, such as scrolling. */
  onStart: (detail: PanDetail) => unknown
  onMove: (detail: PanDetail) => void
  /** Also when the system takes the finger away. */
  onEnd: (detail: PanDetail) => void
}

/** In pixels: a hand that clicks isn't quite still. */
const CLICK_DISTANCE = 5

const prevent = (event: Event) => {
  event.preventDefault()
  event.stopPropagation()
}

/** A mouse that is let go clicks on what it has pulled. */
function ignoreClick() {
  window.addEventListener('click', prevent, { capture: true })
  setTimeout(() => window.removeEventListener('click', prevent, { capture: true }))
}

/** Returns a function that stops listening. */
export function createPan(
  el: HTMLElement,
  { gestureName, direction, onStart, onMove, onEnd }: PanOptions,
): () => void {
  // The recogniser itself counts from where it was sure of the gesture, some pixels later.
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
      const isPull = Math.hypot(end.deltaX, end.deltaY) > CLICK_DISTANCE
      if (end.event.type === 'mouseup' && isPull) ignoreClick()
      onEnd(end)
    },
  })
  gesture.enable()

  // It hears each touch after the recogniser has, which decides by the first move.
  const parent = el.parentElement!
  const keepFromScrolling = (event: TouchEvent) => {
    if (isOurs && event.cancelable) event.preventDefault()
  }
  parent.addEventListener('touchmove', keepFromScrolling, { passive: false })
  // Else the mouse would carry off a link or a picture, and be heard no more.
  el.addEventListener('dragstart', prevent)
  return () => {
    gesture.destroy()
    parent.removeEventListener('touchmove', keepFromScrolling)
    el.removeEventListener('dragstart', prevent)
  }
}
