import { random } from './random'
import { WORLD_SIZE } from './units'

const SLOPES = Array.from({ length: 64 }, (_, index) => (index / 32) * Math.PI)
const ACROSS = Float64Array.from(SLOPES, Math.cos)
const DOWN = Float64Array.from(SLOPES, Math.sin)

/** Each corner of the grid has a slope of its own. This is the height of that slope at a distance from the corner. */
function rise(column: number, row: number, seed: number, right: number, down: number): number {
  const slope = (random(column, row, seed) * 64) | 0
  return ACROSS[slope]! * right + DOWN[slope]! * down
}

/**
 * A random, smooth landscape with heights between about -1 and 1. `wave` is the distance from one hill to the next. The
 * world's width must be a multiple of it, as with all powers of 2.
 */
export function noise(x: number, y: number, wave: number, seed: number): number {
  const column = Math.floor(x / wave)
  const row = Math.floor(y / wave)
  const right = x / wave - column
  const down = y / wave - row
  const columns = WORLD_SIZE / wave
  const here = ((column % columns) + columns) % columns
  const next = here + 1 === columns ? 0 : here + 1

  const shareRight = right * right * right * (right * (right * 6 - 15) + 10)
  const shareDown = down * down * down * (down * (down * 6 - 15) + 10)
  const upper =
    rise(here, row, seed, right, down) * (1 - shareRight) +
    rise(next, row, seed, right - 1, down) * shareRight
  const lower =
    rise(here, row + 1, seed, right, down - 1) * (1 - shareRight) +
    rise(next, row + 1, seed, right - 1, down - 1) * shareRight
  return (upper * (1 - shareDown) + lower * shareDown) * 1.5
}

type Waves = readonly (readonly [wave: number, height: number])[]

/** Adds up waves of different lengths. With a `step`, waves that are too short to be seen are left out. */
export function sumWaves(waves: Waves, x: number, y: number, seed: number, step = 0): number {
  let sum = 0
  for (let index = 0; index < waves.length; index++) {
    const [wave, height] = waves[index]!
    if (wave > 3 * step) sum += height * noise(x, y, wave, seed + index)
  }
  return sum
}
