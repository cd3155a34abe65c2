import type { Point } from '@/core/geo/mercator'
import { prefersReducedMotion } from '@/ui/motion/motion'

/** Only the last part of a drag determines the finger's speed. This is its length in milliseconds. */
const MEMORY_MS = 100
/** After this time, about a third of the speed is left. */
const FADE_MS = 250
/** In pixels per millisecond. Slower movements can't be seen. */
const SLOWEST = 0.02

/** Lets a map that was dragged quickly glide on for a moment. */
export class Glide {
  private track: (Point & { time: number })[] = []
  private frame = 0

  constructor(
    private readonly move: (way: Point) => void,
    private readonly onEnd: () => void,
  ) {}

  /** The finger is here now. */
  follow({ x, y }: Point): void {
    const time = performance.now()
    this.track = [...this.track.filter((past) => time - past.time < MEMORY_MS), { x, y, time }]
  }

  /** The finger has let go. */
  start(): void {
    const now = performance.now()
    const [first, last] = [this.track[0], this.track.at(-1)]
    this.track = []
    const duration = first && last ? last.time - first.time : 0
    const isQuick = duration > 0 && now - last!.time < MEMORY_MS / 2 && !prefersReducedMotion()
    const speed = isQuick
      ? { x: (last!.x - first!.x) / duration, y: (last!.y - first!.y) / duration }
      : { x: 0, y: 0 }
    let before = now
    const step = (time: number) => {
      const passed = Math.max(time - before, 0)
      before = time
      this.move({ x: speed.x * passed, y: speed.y * passed })
      const left = Math.exp(-passed / FADE_MS)
      speed.x *= left
      speed.y *= left
      this.frame = Math.hypot(speed.x, speed.y) > SLOWEST ? requestAnimationFrame(step) : 0
      if (!this.frame) this.onEnd()
    }
    this.frame = requestAnimationFrame(step)
  }

  /** Returns whether the map was still gliding. */
  stop(): boolean {
    const wasGliding = this.frame !== 0
    cancelAnimationFrame(this.frame)
    this.frame = 0
    this.track = []
    return wasGliding
  }
}
