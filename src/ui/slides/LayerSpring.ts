import { AnimatedElement } from '../motion/AnimatedElement'
import { fade } from '../motion/fade'
import type { Motion } from '../motion/motion'
import { UINavSlidePosition } from './slideStack'

const DIM_OPACITY = 0.1

/** In percent of the layer's width, which stays correct when the phone is rotated. */
const slideSideways = (percent: number) => ({ transform: `translateX(${percent}%)` })

/** Moves one layer of a navigator sideways, and dims it while it is covered. */
export class LayerSpring {
  readonly #layer: AnimatedElement
  readonly #dimming: AnimatedElement
  /** Where the layer rests or is moving to. Undefined while it is held. */
  #target?: number
  isAtRest = true

  constructor(
    readonly element: HTMLElement,
    dimming: HTMLElement,
    place: number,
  ) {
    this.#layer = new AnimatedElement(element, slideSideways, place)
    this.#dimming = new AnimatedElement(dimming, fade, 0)
    this.#target = place
  }

  /** Where the layer is, even while it is moving. */
  get place(): number {
    return this.#layer.value
  }

  hold(place: number): void {
    this.#target = undefined
    this.isAtRest = false
    this.#layer.jumpTo(place)
    this.#dimming.jumpTo(0)
  }

  /** Does nothing if the layer is already there, or on its way there. */
  moveTo(place: number, motion: Motion, onRest: () => void): void {
    if (place === this.#target) return
    this.#target = place
    this.isAtRest = false
    this.#dimming.moveTo(place === UINavSlidePosition.STACKED ? DIM_OPACITY : 0, { motion })
    this.#layer.moveTo(place, {
      motion,
      onEnd: (hasArrived) => {
        if (!hasArrived) return
        this.isAtRest = true
        onRest()
      },
    })
  }

  stop(): void {
    this.#layer.stop()
    this.#dimming.stop()
  }
}
