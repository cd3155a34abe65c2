import type { Look } from './AnimatedElement'

export const fade = (opacity: number): Look => ({ opacity })
