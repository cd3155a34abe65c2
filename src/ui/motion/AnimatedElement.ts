import { getAnimationSteps, getDuration, type Motion } from './motion'

export interface Look {
  opacity?: number
  transform?: string
  clipPath?: string
}

interface Move {
  motion: Motion
  delayMs?: number
  /** Called when the move is over: with true at its target, with false if something else stopped it. */
  onEnd?: (hasArrived: boolean) => void
}

/** The position after this share of the duration, interpolated between the two nearest steps of `way`. */
const findPosition = (way: number[], share: number): number => {
  const step = Math.min(Math.max(share, 0), 1) * (way.length - 1)
  const before = way[Math.floor(step)]!
  return before + (way[Math.ceil(step)]! - before) * (step % 1)
}

/**
 * Moves an element. `look` turns a value, such as a distance in pixels, into the element's styles. The browser itself
 * runs the animation, so a busy page does not make it stutter. A finger can catch the element on its way.
 */
export class AnimatedElement {
  /** The value at which the element rests, or will rest at the end of the present move. */
  #value!: number
  #current?: { getValue(): number; end(value: number, hasArrived: boolean): void }

  constructor(
    readonly element: HTMLElement,
    private readonly look: (value: number) => Look,
    value: number,
  ) {
    this.#show(value)
  }

  /** Where the element is now, even while it is moving. */
  get value(): number {
    return this.#current?.getValue() ?? this.#value
  }

  /** Ends a move, and leaves the element where it is at the moment. */
  stop(): void {
    this.#current?.end(this.value, false)
  }

  jumpTo(value: number): void {
    this.stop()
    this.#show(value)
  }

  moveTo(target: number, { motion, delayMs = 0, onEnd }: Move): void {
    this.stop()
    const start = this.#value
    const way = getAnimationSteps(motion)
    const duration = start === target ? 0 : getDuration(motion)
    const delay = duration && delayMs

    this.#show(target)
    const looks = way.map((position) => this.look(start + (target - start) * position))
    const animation =
      duration > 0
        ? this.element.animate(looks as Keyframe[], { duration, delay, fill: 'backwards' })
        : undefined

    const getValue = () => {
      const share = animation ? (Number(animation.currentTime) - delay) / duration : 1
      return start + (target - start) * findPosition(way, share)
    }
    const end = (value: number, hasArrived: boolean) => {
      clearTimeout(timer)
      this.#current = undefined
      this.#show(value)
      animation?.cancel()
      onEnd?.(hasArrived)
    }
    const timer = setTimeout(end, delay + duration, target, true)
    this.#current = { getValue, end }
  }

  #show(value: number): void {
    this.#value = value
    Object.assign(this.element.style, this.look(value))
  }
}
