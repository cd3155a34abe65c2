import { noise, sumWaves } from './noise'
import { type Point, toUnits } from './units'

/** The app's default centre: here lies the largest town, and a river runs past. */
export const CAPITAL = toUnits({ lat: 51.4769, lng: 0 })

/** With this seed the world's large cities are on land, so that developers there don't see only sea around them. */
const SEA_SEED = 232438
const CONTINENTS = [
  [4096, 16],
  [1024, 7.2],
  [256, 3.2],
] as const
const COASTS = [
  [64, 1.28],
  [16, 0.48],
  [4, 0.16],
  [1, 0.04],
] as const

/** Above 0 is sea. */
export function seaAt(x: number, y: number, step = 0): number {
  const height = sumWaves(CONTINENTS, x, y, SEA_SEED, step) - 2.4
  const isCoast = Math.abs(height) < 3
  return isCoast ? height + sumWaves(COASTS, x, y, SEA_SEED + CONTINENTS.length, step) : height
}

const SEA_FLOOR = [
  [256, 0.4],
  [64, 0.4],
  [16, 0.4],
  [4, 0.4],
  [1, 0.4],
  [0.25, 0.3],
  [0.0625, 0.3],
] as const

/** Above 0 the sea is darker, so that it doesn't have the same blue everywhere. */
export const seaDepthAt = (x: number, y: number, step: number): number =>
  Math.min(seaAt(x, y, step) - 0.6, sumWaves(SEA_FLOOR, x, y, 80, step))

const LAKE_WAVES = [
  [8, 1],
  [4, 0.35],
  [1, 0.1],
] as const

/** Above 0 is a lake or the sea. */
export const lakeAt = (x: number, y: number, step = 0): number =>
  Math.max(sumWaves(LAKE_WAVES, x, y, 8, step) - 1, seaAt(x, y, step))

const RIVER_WAVES = [
  [32, 1],
  [8, 0.24],
  [2, 0.06],
] as const
/** With this seed no river near the capital runs in a ring. */
const RIVER_SEED = 17
const wildRiverHeight = (x: number, y: number, step = 0) => sumWaves(RIVER_WAVES, x, y, RIVER_SEED, step)

const BANK: Point = [CAPITAL[0] + 0.2, CAPITAL[1] - 0.55]
const BANK_HEIGHT = wildRiverHeight(...BANK)

/** Rivers run where it is 0. Around the capital the land is lowered or raised until one passes there. */
export function riverHeight(x: number, y: number, step = 0): number {
  const away = ((x - BANK[0]) ** 2 + (y - BANK[1]) ** 2) / 200
  return wildRiverHeight(x, y, step) - (away < 9 ? BANK_HEIGHT * Math.exp(-away) : 0)
}

/** How far it is to the middle of the nearest river, roughly. */
function riverDistance(x: number, y: number): number {
  const height = riverHeight(x, y)
  const step = 0.02
  const slope = Math.hypot(riverHeight(x + step, y) - height, riverHeight(x, y + step) - height) / step
  return Math.abs(height) / Math.max(slope, 0.015)
}

/** Above 0 is water of any kind. */
export const waterAt = (x: number, y: number): number =>
  Math.max(lakeAt(x, y), 0.055 + 0.02 * noise(x, y, 4, 14) - riverDistance(x, y))
