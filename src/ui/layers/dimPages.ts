import { AnimatedElement } from '../motion/AnimatedElement'
import { fade } from '../motion/fade'
import { DEFAULT_SPRING_CONFIG } from '../motion/springs'
import styles from './dimPages.module.css'

interface Floor {
  isDim: boolean
  /** The `z-index` of the dimming. If missing, it stays as it was. */
  zIndex?: string
}

interface Dimming {
  animated: AnimatedElement
  isOn: boolean
}

const dimmings: Dimming[] = []

const createDimming = (): Dimming => {
  const element = document.createElement('div')
  element.className = styles.dimming!
  return { animated: new AnimatedElement(element, fade, 0), isOn: false }
}

function turn(dimming: Dimming, isOn: boolean): void {
  if (isOn === dimming.isOn) return
  dimming.isOn = isOn
  const { animated } = dimming
  if (isOn) document.body.append(animated.element)
  animated.moveTo(isOn ? 1 : 0, {
    motion: DEFAULT_SPRING_CONFIG,
    onEnd: (hasArrived) => hasArrived && !isOn && animated.element.remove(),
  })
}

/**
 * Darkens the page and the panes above it, each of which is a floor. All dialogs over one floor share its dimming, so
 * it neither flickers between two dialogs nor gets darker with the second.
 */
export function dimPages(floors: Floor[]): void {
  floors.forEach(({ isDim, zIndex }, index) => {
    if (!isDim && !dimmings[index]) return
    dimmings[index] ??= createDimming()
    if (zIndex) dimmings[index].animated.element.style.zIndex = zIndex
    turn(dimmings[index], isDim)
  })
  for (const dimming of dimmings.slice(floors.length)) turn(dimming, false)
}
