import type { ComponentLife, Entity, Schema } from './framework'
import type { Motion } from './MotionFilter'

type Handle = (motion: Pick<Motion, 'direction' | 'kmh'>) => void

/** Listens to the motion of the map around an element, which follows the device. The returned function stops that. */
function onMotion(element: Entity, handle: Handle): () => void {
  const map = element.parentElement!
  const listen = ({ detail }: Event & { detail?: Parameters<Handle>[0] }) => handle(detail!)
  map.addEventListener('motion', listen)
  return () => map.removeEventListener('motion', listen)
}

/** Turns an element in the direction that the device moves in. At first, it faces north. */
export class MotionDirection implements ComponentLife<object> {
  private readonly stop: () => void

  constructor(element: Entity) {
    const { rotation } = element.object3D
    const initial = rotation.y
    this.stop = onMotion(element, ({ direction }) => {
      rotation.y = initial + direction
    })
  }

  remove(): void {
    this.stop()
  }
}

/** The names of the model's animations. A missing one is replaced by the next slower one. */
interface WalkData {
  idle: string
  walk: string
  run: string
  drive: string
}

const NO_CLIP = { type: 'string', default: '' } as const
export const WALK_SCHEMA: Schema<WalkData> = { idle: NO_CLIP, walk: NO_CLIP, run: NO_CLIP, drive: NO_CLIP }

/** The speed from which each animation plays, in km/h, the fastest first. */
const SPEEDS: [kmh: number, clip: keyof WalkData][] = [
  [25, 'drive'],
  [8, 'run'],
  [1, 'walk'],
  [0, 'idle'],
]

export const chooseClip = (clips: WalkData, kmh: number): string =>
  SPEEDS.filter(([least]) => kmh >= least)
    .map(([, clip]) => clips[clip])
    .find(Boolean) ?? ''

/** Makes a model stand, walk, run or drive, depending on the device's speed. */
export class WalkAnimation implements ComponentLife<WalkData> {
  private kmh = 0
  private clip = ''
  private data?: WalkData
  private readonly stop: () => void

  constructor(private readonly element: Entity) {
    this.stop = onMotion(element, ({ kmh }) => {
      this.kmh = kmh
      this.animate()
    })
  }

  update(data: WalkData): void {
    this.data = data
    this.animate()
  }

  private animate(): void {
    const clip = chooseClip(this.data!, this.kmh)
    if (clip === this.clip) return
    this.clip = clip
    this.element.setAttribute('animation-mixer', { clip, loop: 'repeat', crossFadeDuration: 0.4 })
  }

  remove(): void {
    this.stop()
  }
}
