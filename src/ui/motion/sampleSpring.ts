import { TimeMs } from '@/core/time/TimeMs'
import type { SpringConfig } from './springs'

export const FRAME_MS = TimeMs.SECOND / 60

const STEPS_PER_FRAME = 16
const STEP_SECONDS = 1 / 60 / STEPS_PER_FRAME

/** Too near and, per second, too slow to be seen, even over the height of a screen. */
const REST_DISTANCE = 0.002
const REST_SPEED = 0.1

/** Where a spring is at each frame, let go at 0 and pulled to 1, until it rests there. */
export function sampleSpring({ tension, friction, clamp }: SpringConfig): number[] {
  const frames = [0]
  let position = 0
  let velocity = 0
  while (Math.abs(1 - position) > REST_DISTANCE || Math.abs(velocity) > REST_SPEED) {
    for (let step = 0; step < STEPS_PER_FRAME; step++) {
      velocity += (tension * (1 - position) - friction * velocity) * STEP_SECONDS
      position += velocity * STEP_SECONDS
    }
    if (clamp && position >= 1) break
    frames.push(position)
  }
  return [...frames, 1]
}
