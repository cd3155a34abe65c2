import { clamp } from 'es-toolkit'
import { AnimatedElement, type Look } from '@/ui/motion/AnimatedElement'
import { MODAL_SPRING_CONFIG } from '@/ui/motion/springs'

/** How far a finger has to pull the post down to shrink it to its card. */
const PULL_PX = 200

const appearLate = (openness: number): Look => ({ opacity: Math.max(0, 4 * openness - 3) })

/** How each part of the post looks between 0, its card, and 1, the whole post. */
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
  closeButton: (openness: number): Look => ({
    ...appearLate(openness),
    transform: `translateY(${25 * (1 - openness)}px)`,
  }),
  pictureButtons: appearLate,
}

/** The picture grows from its upper left corner, which is also that of the post. */
export type PostParts = Record<keyof typeof LOOKS | 'picture', HTMLElement>

/** Moves an open post between its place on the screen and the small picture on its card. */
export class PostGrowth {
  private readonly parts: AnimatedElement[]
  private readonly picture: HTMLElement
  /** The distance and scale from the picture's place in the open post to the small one. */
  private way = { x: 0, y: 0, scale: 1 }
  /** How much of the picture's top and bottom is scrolled out of the open post. */
  private hidden = { top: 0, bottom: 0 }
  /** How open the post was, from 0 to 1, when a finger took hold of it. */
  private heldAt = 1

  constructor(
    /** Where the open post is. It does not move itself. */
    private readonly post: HTMLElement,
    parts: PostParts,
    private readonly thumbnail: HTMLElement,
  ) {
    this.picture = parts.picture
    const looks = { ...LOOKS, picture: (openness: number) => this.getPictureLook(openness) }
    this.parts = Object.entries(parts).map(
      ([name, element]) => new AnimatedElement(element, looks[name as keyof PostParts], 0),
    )
  }

  /** Opens or closes the post from its current position. */
  moveTo(isOpen: boolean): void {
    this.startMoving()
    this.post.toggleAttribute('data-open', isOpen)
    const onEnd = (hasArrived: boolean) => {
      if (!hasArrived || !isOpen) return
      this.post.removeAttribute('data-moving')
      // Now the scroll area hides what is outside.
      this.picture.style.clipPath = ''
    }
    for (const part of this.parts) part.moveTo(Number(isOpen), { motion: MODAL_SPRING_CONFIG, onEnd })
  }

  /** Stops the post where it is, so that a finger can pull it. */
  hold(): void {
    for (const part of this.parts) part.stop()
    this.startMoving()
    this.heldAt = this.parts[0]!.value
  }

  /** Follows the finger, which is `distance` pixels below the place where it took hold. */
  pull(distance: number): void {
    const openness = clamp(this.heldAt - distance / PULL_PX, 0, 1)
    for (const part of this.parts) part.jumpTo(openness)
    this.post.toggleAttribute('data-open', openness > 0.5)
  }

  /** Measures the distance again, since the page beneath may have changed. A hidden page can't be measured. */
  private startMoving(): void {
    this.post.setAttribute('data-moving', '')
    const small = this.thumbnail.getBoundingClientRect()
    const large = this.post.getBoundingClientRect()
    if (small.width === 0) return
    const { offsetTop, offsetHeight, offsetWidth, offsetParent } = this.picture
    this.way = { x: small.x - large.x, y: small.y - large.y - offsetTop, scale: small.width / offsetWidth }
    const bottom = Math.max(0, offsetTop + offsetHeight - offsetParent!.clientHeight)
    this.hidden = { top: -offsetTop, bottom }
  }

  private getPictureLook(openness: number): Look {
    const { x, y, scale } = this.way
    const { top, bottom } = this.hidden
    const rest = 1 - openness
    const transform = `translate(${x * rest}px, ${y * rest}px) scale(${openness + scale * rest})`
    // Only where needed, since it takes the browser more time.
    if (!top && !bottom) return { transform }
    return { transform, clipPath: `inset(${top * openness}px 0 ${bottom * openness}px)` }
  }
}
