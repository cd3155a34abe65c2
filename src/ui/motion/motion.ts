import { FRAME_MS, sampleSpring } from './sampleSpring'
import type { SpringConfig } from './springs'

/** How something moves: by a spring, or evenly in a given time. */
export type Motion = SpringConfig | { durationMs: number }

export const NO_ANIMATION: Motion = { durationMs: 0 }

const springs = new WeakMap<SpringConfig, number[]>()

const getSpring = (config: SpringConfig): number[] => {
  const frames = springs.get(config) ?? sampleSpring(config)
  springs.set(config, frames)
  return frames
}

/** Whether the person has asked their device for reduced motion. */
export const prefersReducedMotion = (): boolean =>
  window.matchMedia('(prefers-reduced-motion: reduce)').matches

/** The positions on the way from 0 to 1, in equal steps of time. */
export const getAnimationSteps = (motion: Motion): number[] =>
  'durationMs' in motion ? [0, 1] : getSpring(motion)

export const getDuration = (motion: Motion): number => {
  if (prefersReducedMotion()) return 0
  return 'durationMs' in motion ? motion.durationMs : (getSpring(motion).length - 1) * FRAME_MS
}
