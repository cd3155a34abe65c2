import type { Look } from './Mover'

export const fade = (opacity: number): Look => ({ opacity })
