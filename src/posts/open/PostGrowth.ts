import { AnimatedElement, type Look } from '@/ui/motion/AnimatedElement'
import { MODAL_SPRING_CONFIG } from '@/ui/motion/springs'

/** A finger that pulls the post down by so many pixels has shrunk it to its card. */
const PULL_PX = 200

const appearLate = (openness: number): Look => ({ opacity: Math.max(0, 4 * openness - 3) })

/** How each part of the post looks on the way from 0, its card, to 1, the whole post. */
const LOOKS = {
  background: (openness: number): Look => ({
    opacity: openness,
    transform: `scale(${0.95 + 0.05 * openness}, ${0.55 + 0.45 * openness})`,
  }),
  words: (openness: number): Look => ({
    opacity: openness,
    transform: `translateY(${50 * (1 - openness)}px)`,
  }),
  footer: (openness: number): Look => ({ opacity: openness }),
  closeButton: appearLate,
  pictureButtons: appearLate,
}

/** The picture grows from its upper left corner, where that of the post is. */
export type PostParts = Record<keyof typeof LOOKS | 'picture', HTMLElement>

/** Moves an open post between its place on the screen and the small picture on its card. */
export class PostGrowth {
  private readonly parts: AnimatedElement[]
  /** From the picture's place in the open post to the small one. */
  private way = { x: 0, y: 0, scale: 1 }
  private readonly picture: HTMLElement

  constructor(
    /** Where the open post stands. It does not move itself. */
    private readonly post: HTMLElement,
    parts: PostParts,
    private readonly thumbnail: HTMLElement,
  ) {
    this.picture = parts.picture
    this.measure()
    const looks = { ...LOOKS, picture: (openness: number) => this.getPictureLook(openness) }
    this.parts = Object.entries(parts).map(
      ([name, element]) => new AnimatedElement(element, looks[name as keyof PostParts], 0),
    )
  }

  /** Calls back when everything has arrived, unless something else has moved it meanwhile. */
  moveTo(isOpen: boolean, onArrival?: () => void): void {
    this.measure()
    const [first, ...others] = this.parts
    for (const part of others) part.moveTo(Number(isOpen), { motion: MODAL_SPRING_CONFIG })
    first!.moveTo(Number(isOpen), {
      motion: MODAL_SPRING_CONFIG,
      onEnd: (hasArrived) => hasArrived && onArrival?.(),
    })
  }

  /** Stops where it is, and gives how far a finger would have pulled it to get there. */
  hold(): number {
    for (const part of this.parts) part.stop()
    this.measure()
    return PULL_PX * (1 - this.parts[0]!.value)
  }

  pullTo(distance: number): void {
    const openness = 1 - Math.min(Math.max(distance, 0), PULL_PX) / PULL_PX
    for (const part of this.parts) part.jumpTo(openness)
  }

  /** At each start of a move, since the page beneath may have changed. A page that is hidden has no measures. */
  private measure(): void {
    const small = this.thumbnail.getBoundingClientRect()
    const large = this.post.getBoundingClientRect()
    if (small.width === 0) return
    this.way = { x: small.x - large.x, y: small.y - large.y, scale: small.width / this.picture.offsetWidth }
  }

  private getPictureLook(openness: number): Look {
    const { x, y, scale } = this.way
    const rest = 1 - openness
    return { transform: `translate(${x * rest}px, ${y * rest}px) scale(${openness + scale * rest})` }
  }
}
