import { getDuration, getWay, type Motion } from './motion'

export interface Look {
  opacity?: number
  transform?: string
}

interface Move {
  motion: Motion
  delayMs?: number
  /** Called when the move is over: with true at its target, with false where something else stopped it. */
  onEnd?: (hasArrived: boolean) => void
}

/** How far on its way a spring is after a share of its time. It goes evenly from one step to the next. */
const findPosition = (way: number[], share: number): number => {
  const step = Math.min(Math.max(share, 0), 1) * (way.length - 1)
  const before = way[Math.floor(step)]!
  return before + (way[Math.ceil(step)]! - before) * (step % 1)
}

/**
 * Moves an element through the looks of its values, a pixel or a share of the way each, as its owner decides. The
 * browser itself runs a move, so a busy page does not make it stutter. A finger can catch it on the way.
 */
export class AnimatedElement {
  /** Where the element rests or, while it moves, will. */
  #value!: number
  #current?: { getValue(): number; end(value: number, hasArrived: boolean): void }

  constructor(
    readonly element: HTMLElement,
    private readonly look: (value: number) => Look,
    value: number,
  ) {
    this.#show(value)
  }

  /** Where the element is now, also while it moves. */
  get value(): number {
    return this.#current?.getValue() ?? this.#value
  }

  /** Leaves the element where it is. */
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
    const way = getWay(motion)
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
