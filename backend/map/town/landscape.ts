import { sumWaves } from './noise'

const WOODS = [
  [1024, 0.5],
  [256, 0.5],
  [64, 0.5],
  [16, 0.5],
  [4, 0.5],
  [1, 0.25],
] as const

/** Above 0 the land is wooded. */
export const woodAt = (x: number, y: number, step = 0): number => sumWaves(WOODS, x, y, 27, step) - 0.12

const HILLS = [
  [2048, 1],
  [512, 0.5],
  [128, 0.25],
  [32, 0.12],
  [8, 0.05],
] as const

/** Above 0 is hill country. */
export const hillAt = (x: number, y: number, step = 0): number => sumWaves(HILLS, x, y, 70, step) - 0.3
