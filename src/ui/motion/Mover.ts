import { getDuration, getWay, type Motion } from './motion'

export type Look = Partial<Record<'opacity', number> & Record<'transform', string>>

interface Move {
  motion: Motion
  delayMs?: number
  /** Called when the move is over: with true at its target, with false where something else stopped it. */
  onEnd?: (hasArrived: boolean) => void
}

/** How far on its way the spring is after some time; the way is even between two of its steps. */
const findPosition = (way: number[], share: number): number => {
  const step = Math.min(Math.max(share, 0), 1) * (way.length - 1)
  const before = way[Math.floor(step)]!
  return before + (way[Math.ceil(step)]! - before) * (step % 1)
}

/**
 * Moves an element through the looks of its values, a pixel or a share of the way each, as its owner decides. The
 * browser itself runs a move, so a busy page does not make it stutter. A finger can catch it on the way.
 */
export class Mover {
  #value: number
  #stop?: () => void

  constructor(
    readonly element: HTMLElement,
    private readonly look: (value: number) => Look,
    value: number,
  ) {
    this.#value = value
    this.jumpTo(value)
  }

  /** Where the element is now, also while it moves. */
  get value(): number {
    return this.#getValue()
  }

  #getValue = () => this.#value

  /** Leaves the element where it is. */
  stop(): void {
    this.#stop?.()
  }

  jumpTo(value: number): void {
    this.stop()
    this.#value = value
    Object.assign(this.element.style, this.look(value))
  }

  moveTo(end: number, { motion, delayMs = 0, onEnd }: Move): void {
    this.stop()
    const start = this.#value
    const way = getWay(motion)
    const duration = start === end ? 0 : getDuration(motion)
    const delay = duration ? delayMs : 0

    Object.assign(this.element.style, this.look(end))
    const keyframes = way.map((step) => this.look(start + (end - start) * step))
    const animation = duration
      ? this.element.animate(keyframes as Keyframe[], { duration, delay, fill: 'backwards' })
      : undefined

    const getValue = () => {
      const share = animation ? (Number(animation.currentTime) - delay) / duration : 1
      return start + (end - start) * findPosition(way, share)
    }
    const finish = (value: number) => {
      clearTimeout(timer)
      this.#value = value
      this.#getValue = () => this.#value
      this.#stop = undefined
      animation?.cancel()
    }
    const timer = setTimeout(() => {
      finish(end)
      onEnd?.(true)
    }, delay + duration)
    this.#getValue = getValue
    this.#stop = () => {
      finish(getValue())
      Object.assign(this.element.style, this.look(this.#value))
      onEnd?.(false)
    }
  }
}
