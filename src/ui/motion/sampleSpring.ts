import { TimeMs } from '@/core/time/TimeMs'
import type { SpringConfig } from './springs'

export const FRAME_MS = TimeMs.SECOND / 60

const STEPS_PER_FRAME = 16
const STEP_SECONDS = 1 / 60 / STEPS_PER_FRAME

/** Closer to the target and slower than this, a movement can't be seen, even one across a whole screen. */
const REST_DISTANCE = 0.002
const REST_SPEED = 0.1

/** The positions of a spring at each frame, from 0 until it rests at 1. */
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
