import { fade } from '../motion/fade'
import { Mover } from '../motion/Mover'
import type { Motion } from '../motion/motion'
import {
  getLayerOrder,
  getRestingPlace,
  getSlideBehind,
  getTop,
  type SlideChanges,
  type SlideStack,
  UINavSlidePosition,
} from './slideStack'

const { STACKED, PRESENTING, WAITING } = UINavSlidePosition

const DIM_OPACITY = 0.1
const ROOT_DIMMING: Motion = { durationMs: 200 }

const slideSideways = (percent: number) => ({ transform: percent ? `translateX(${percent}%)` : 'none' })

interface Run {
  stack: SlideStack
  changes: SlideChanges
  motion: Motion
  /** A slide has moved all the way to its place. */
  onArrive: (id: string) => void
  /** Everything has. */
  onEnd: () => void
}

/** Moves the layers of a navigator: what it stands on, and its slides. React has no part in it. */
export class SlideStage {
  readonly #root: Mover
  readonly #rootDimming: Mover
  readonly #slides = new Map<string, { layer: Mover; dimming: Mover }>()
  #latestRun = 0

  constructor(
    readonly frame: HTMLElement,
    root: HTMLElement,
    rootDimming: HTMLElement,
  ) {
    this.#root = new Mover(root, slideSideways, PRESENTING)
    this.#rootDimming = new Mover(rootDimming, fade, 0)
  }

  /** Returns a function that takes the slide away again. */
  add(id: string, layer: HTMLElement, dimming: HTMLElement): () => void {
    const slide = { layer: new Mover(layer, slideSideways, WAITING), dimming: new Mover(dimming, fade, 0) }
    this.#slides.set(id, slide)
    return () => {
      slide.layer.stop()
      slide.dimming.stop()
      this.#slides.delete(id)
    }
  }

  /** Brings every layer to its place. */
  run({ stack, changes, motion, onArrive, onEnd }: Run): void {
    this.#latestRun += 1
    const run = this.#latestRun
    const top = getTop(stack)
    let moving = this.#slides.size
    this.#hintMoves(moving > 0)

    this.#slides.forEach(({ layer, dimming }, id) => {
      const place = getRestingPlace(stack, id)
      layer.element.style.zIndex = String(getLayerOrder(stack, changes, id, this.#slides.size))
      // It slides in again, from where it lay below the others.
      if (changes.activeSlideSwapped && id === top) layer.jumpTo(WAITING)
      const moves = layer.value !== place
      dimming.moveTo(place === STACKED ? DIM_OPACITY : 0, { motion })
      layer.moveTo(place, {
        motion,
        onEnd: (hasArrived) => {
          if (!hasArrived || run !== this.#latestRun) return
          moving -= 1
          if (moves) onArrive(id)
          if (moving > 0 || run !== this.#latestRun) return
          this.#hintMoves(false)
          onEnd()
        },
      })
    })
    this.#root.moveTo(top === null ? PRESENTING : STACKED, { motion })
  }

  /** Dims what the slides stand on while the first one comes or the last one leaves. */
  dimRoot(isCovered: boolean): void {
    this.#rootDimming.moveTo(isCovered ? DIM_OPACITY : 0, {
      motion: ROOT_DIMMING,
      onEnd: (hasArrived) => hasArrived && this.#rootDimming.jumpTo(0),
    })
  }

  /** Where a finger that comes down on a slide finds it, in pixels. */
  catch(id: string): number {
    this.#latestRun += 1
    this.#hintMoves(true)
    return ((this.#slides.get(id)?.layer.value ?? 0) / 100) * this.frame.clientWidth
  }

  /** Holds the top slide where the finger is. What lies below follows more slowly. */
  drag(stack: SlideStack, offsetPx: number): void {
    const percent = (Math.max(offsetPx, 0) / this.frame.clientWidth) * 100
    const top = this.#slides.get(getTop(stack)!)
    const behind = this.#slides.get(getSlideBehind(stack)!)
    top?.layer.jumpTo(percent)
    top?.dimming.jumpTo(0)
    behind?.dimming.jumpTo(0)
    const below = behind?.layer ?? this.#root
    below.jumpTo(Math.min(STACKED - (STACKED * percent) / 100, PRESENTING))
  }

  /** Lets the browser prepare layers that are about to move. */
  #hintMoves(isMoving: boolean): void {
    this.frame.toggleAttribute('data-moving', isMoving)
  }
}
