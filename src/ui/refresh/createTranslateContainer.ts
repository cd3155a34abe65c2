import { Mover } from '../motion/Mover'
import { DEFAULT_SPRING_CONFIG } from '../motion/springs'

/** At rest there is no transform: it would hold what is fixed to the screen. */
const moveDown = (offsetPx: number) => ({ transform: offsetPx ? `translateY(${offsetPx}px)` : 'none' })

/** Gives the `translateContainer` by which a `PullToRefresh` moves the element. */
export function createTranslateContainer(element: HTMLElement) {
  const mover = new Mover(element, moveDown, 0)
  return (offsetPx: number, animate: boolean): void => {
    if (animate) mover.moveTo(offsetPx, { motion: DEFAULT_SPRING_CONFIG })
    else mover.jumpTo(offsetPx)
  }
}
