import { AnimatedElement } from '../motion/AnimatedElement'
import { DEFAULT_SPRING_CONFIG } from '../motion/springs'

/** No transform at rest: elements with `position: fixed` inside would be placed in this one, not on the screen. */
const moveDown = (offsetPx: number) => ({ transform: offsetPx ? `translateY(${offsetPx}px)` : 'none' })

/** Creates the `translateContainer` with which a `PullToRefresh` moves the element. */
export function createTranslateContainer(element: HTMLElement) {
  const animated = new AnimatedElement(element, moveDown, 0)
  return (offsetPx: number, animate: boolean): void => {
    if (animate) animated.moveTo(offsetPx, { motion: DEFAULT_SPRING_CONFIG })
    else animated.jumpTo(offsetPx)
  }
}
