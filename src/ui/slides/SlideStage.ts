import type { RefObject } from 'react'
import type { Motion } from '../motion/motion'
import type { LayerSpring } from './LayerSpring'
import {
  compareStacks,
  getLayerOrder,
  getRestingPosition,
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
  /** Moves the content beneath the slides. */
  outletSpringRef: RefObject<LayerSpring | null>
  onArrive: (id: string, arrival: Arrival) => void
  /** Called when all layers have stopped moving. */
  onRest: () => void
}

/** Moves the layers of a navigator, which are the slides and the content beneath, without re-rendering them. */
export class SlideStage {
  readonly #slides = new Map<string, LayerSpring>()
  #stack?: SlideStack
  /** The callback to call for each moving slide when it arrives. */
  readonly #arrivals = new Map<string, Arrival>()
  #caughtAt = 0
  #width = 0

  constructor(private readonly owner: Owner) {}

  /** Returns the function that removes the slide. */
  add(id: string, spring: LayerSpring): () => void {
    this.#slides.set(id, spring)
    return () => {
      this.#slides.delete(id)
      spring.stop()
      this.#rest()
    }
  }

  /**
   * Moves every layer to its place in a new stack. It compares that with the stack of its last call, because a slide
   * can be closed and another one opened between two renders.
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

    // The slide was further below. It starts at the right edge, to slide in again.
    if (changes.activeSlideSwapped) this.#slides.get(getTop(stack)!)?.hold(WAITING)
    this.settle(getMotion(changes.activeSlideSwapped))
  }

  /** Releases every layer, which then moves to its place. */
  settle(motion: Motion): void {
    const stack = this.#stack ?? []
    this.#hintMoves(true)
    this.owner.outletSpringRef.current?.moveTo(stack.length ? STACKED : PRESENTING, motion, this.#rest)
    this.#slides.forEach((spring, id) => {
      spring.moveTo(getRestingPosition(stack, id), motion, () => this.#arrive(id))
    })
    this.#rest()
  }

  /** Stops the top slide where a finger touches it. */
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

  /** Sets the attribute by which the style sheet tells the browser to prepare the layers for a move. */
  #hintMoves(isMoving: boolean): void {
    this.owner.rootRef.current?.toggleAttribute('data-moving', isMoving)
  }
}
