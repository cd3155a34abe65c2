import { useState } from 'react'
import { TAP_DRIFT } from '../gestures/TAP_DRIFT'
import { PTR_GESTURE_RESTRICTED_ATTRIBUTE } from './PTR_GESTURE_RESTRICTED_ATTRIBUTE'

const DEFAULT_TRIGGER_DISTANCE_PX = 50

/** The content moves by this share of the finger's distance. */
const PULL_SHARE = 0.4

export interface PullToRefreshGestureOptions {
  /** The element whose touches count. It can only be pulled while it is scrolled to its top. */
  scrollableViewport: HTMLElement
  /** Moves the content down, at once or by a spring. */
  translateContainer: (offsetPx: number, animate: boolean) => void
  /** Told whether a release would refresh now. */
  denoteReleaseTrigger: (isPulledFarEnough: boolean) => void
  /** Called when the content was pulled far enough, and released. */
  onRelease: () => void
  /** 50 by default. */
  triggerDistancePx?: number
}

function createGesture({
  scrollableViewport,
  translateContainer,
  denoteReleaseTrigger,
  onRelease,
  triggerDistancePx,
}: PullToRefreshGestureOptions) {
  let startX = 0
  let startY = 0
  let pull = 0
  let startedAtTop = false
  let needsMoreInfoToDiscern = false
  let isIgnored = false

  const isFarEnough = () => pull > (triggerDistancePx || DEFAULT_TRIGGER_DISTANCE_PX)

  const start = ({ touches, target }: TouchEvent) => {
    // A second finger doesn't restart the gesture.
    if (touches.length > 1) return
    startX = touches[0]!.screenX
    startY = touches[0]!.screenY
    startedAtTop = scrollableViewport.scrollTop <= 0
    needsMoreInfoToDiscern = Boolean((target as Element).closest(`[${PTR_GESTURE_RESTRICTED_ATTRIBUTE}]`))
    isIgnored = false
  }

  const move = (event: TouchEvent) => {
    if (!startedAtTop || isIgnored) return
    const { screenX, screenY } = event.touches[0]!
    if (needsMoreInfoToDiscern) {
      needsMoreInfoToDiscern = false
      isIgnored = Math.abs(screenX - startX) > Math.abs(screenY - startY)
      if (isIgnored) return
    }
    // Otherwise the list would scroll or bounce as well. After a tap whose small moves were prevented, an iPhone would
    // send no click.
    if (screenY > startY + TAP_DRIFT && event.cancelable) event.preventDefault()
    pull = Math.max(0, Math.round((screenY - startY) * PULL_SHARE))
    translateContainer(pull, false)
    denoteReleaseTrigger(isFarEnough())
  }

  const reset = () => {
    startedAtTop = false
    if (pull) translateContainer(0, true)
    pull = 0
    denoteReleaseTrigger(false)
  }

  const end = () => {
    if (isFarEnough()) onRelease()
    reset()
  }

  return {
    enableGesture() {
      scrollableViewport.addEventListener('touchstart', start, { passive: true })
      scrollableViewport.addEventListener('touchmove', move, { passive: false })
      scrollableViewport.addEventListener('touchend', end)
      scrollableViewport.addEventListener('touchcancel', reset)
    },
    disableGesture() {
      scrollableViewport.removeEventListener('touchstart', start)
      scrollableViewport.removeEventListener('touchmove', move)
      scrollableViewport.removeEventListener('touchend', end)
      scrollableViewport.removeEventListener('touchcancel', reset)
      reset()
    },
  }
}

/** Lets one finger pull down an element that is scrolled to its top. Later changes of the options are ignored. */
export function usePullToRefreshGesture(options: PullToRefreshGestureOptions) {
  const [gesture] = useState(() => createGesture(options))
  return gesture
}
