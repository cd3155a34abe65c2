import type { RefObject } from 'react'
import type { Motion } from '../motion/motion'
import type { LayerSpring } from './LayerSpring'
import {
  compareStacks,
  getLayerOrder,
  getRestingPlace,
  getSlideBehind,
  getTop,
  isInStack,
  type SlideStack,
  UINavSlidePosition,
} from './slideStack'

const { STACKED, PRESENTING, WAITING } = UINavSlidePosition

type Arrival = 'onOpen' | 'onHidden'

interface Owner {
  /** Holds all layers. */
  rootRef: RefObject<HTMLElement | null>
  /** Moves what the slides stand on. */
  outletSpringRef: RefObject<LayerSpring | null>
  onArrive: (id: string, arrival: Arrival) => void
  /** Everything has come to rest. */
  onRest: () => void
}

/** Moves the layers of a navigator: what it stands on, and its slides. React has no part in it. */
export class SlideStage {
  readonly #slides = new Map<string, LayerSpring>()
  #stack?: SlideStack
  /** What is to be told of slides that are on their way. */
  readonly #arrivals = new Map<string, Arrival>()
  #caughtAt = 0
  #width = 0

  constructor(private readonly owner: Owner) {}

  /** Returns a function that takes the slide away again. */
  add(id: string, spring: LayerSpring): () => void {
    this.#slides.set(id, spring)
    return () => {
      this.#slides.delete(id)
      spring.stop()
      this.#rest()
    }
  }

  /**
   * Brings every layer to its place in a new stack. It compares that with the one it has brought about before: a slide
   * can be closed and another one opened in one go.
   */
  arrange(stack: SlideStack, getMotion: (isSwap: boolean) => Motion): void {
    const changes = compareStacks(this.#stack ?? stack, stack)
    this.#stack = stack

    this.#slides.forEach(({ element }, id) => {
      const isStillLeaving = this.#arrivals.get(id) === 'onHidden' && !isInStack(stack, id)
      if (isStillLeaving) return
      element.style.zIndex = String(getLayerOrder(stack, changes, id, this.#slides.size))
    })
    for (const id of changes.showing) this.#arrivals.set(id, 'onOpen')
    for (const id of changes.hiding) this.#arrivals.set(id, 'onHidden')

    // It slides in again, from where it lay below the others.
    if (changes.activeSlideSwapped) this.#slides.get(getTop(stack)!)?.hold(WAITING)
    this.settle(getMotion(changes.activeSlideSwapped))
  }

  /** Lets go of every layer, which then moves to its place. */
  settle(motion: Motion): void {
    const stack = this.#stack ?? []
    this.#hintMoves(true)
    this.owner.outletSpringRef.current?.moveTo(stack.length ? STACKED : PRESENTING, motion, this.#rest)
    this.#slides.forEach((spring, id) => {
      spring.moveTo(getRestingPlace(stack, id), motion, () => this.#arrive(id))
    })
    this.#rest()
  }

  /** Holds the top slide where a finger finds it. */
  catch(): void {
    this.#hintMoves(true)
    this.#width = this.owner.rootRef.current?.clientWidth || window.innerWidth
    this.#caughtAt = this.#slides.get(getTop(this.#stack!)!)!.place
    this.drag(0)
  }

  /** Moves the top slide with the finger. What lies below follows more slowly. */
  drag(distancePx: number): void {
    const place = Math.max(this.#caughtAt + (distancePx / this.#width) * 100, PRESENTING)
    const below = this.#slides.get(getSlideBehind(this.#stack!)!) ?? this.owner.outletSpringRef.current
    this.#slides.get(getTop(this.#stack!)!)?.hold(place)
    below?.hold(Math.min(STACKED - (STACKED * place) / 100, PRESENTING))
  }

  #arrive(id: string): void {
    const arrival = this.#arrivals.get(id)
    this.#arrivals.delete(id)
    if (arrival) this.owner.onArrive(id, arrival)
    this.#rest()
  }

  readonly #rest = (): void => {
    const springs = [this.owner.outletSpringRef.current, ...this.#slides.values()]
    if (springs.some((spring) => spring && !spring.isAtRest)) return
    this.#hintMoves(false)
    this.owner.onRest()
  }

  /** Lets the browser prepare layers that are about to move. */
  #hintMoves(isMoving: boolean): void {
    this.owner.rootRef.current?.toggleAttribute('data-moving', isMoving)
  }
}
