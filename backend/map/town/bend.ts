import { noise } from './noise'
import { between, type Shape, sidesOf } from './shapes'
import type { Point } from './units'

/** Moves a point of a plan with straight lines, so that the lines become curves. `wave` is the length of a curve. */
export const bend = ([x, y]: Point, wave = 1): Point => [
  x + wave * (0.11 * noise(x, y, wave, 1) + 0.02 * noise(x, y, wave / 4, 2)),
  y + wave * (0.11 * noise(x, y, wave, 3) + 0.02 * noise(x, y, wave / 4, 4)),
]

/** No bend moves a point farther than this part of a wave. */
export const FARTHEST_BEND = 0.2

/** How many points a bent line has for each wave. */
const POINTS = 14

export function bendLine(from: Point, to: Point, wave = 1): Point[] {
  const length = Math.hypot(to[0] - from[0], to[1] - from[1])
  const count = Math.max(1, Math.round((length / wave) * POINTS))
  return Array.from({ length: count + 1 }, (_, index) => bend(between(from, to, index / count), wave))
}

export const bendShape = (shape: Shape): Shape =>
  sidesOf(shape).flatMap(([from, to]) => bendLine(from, to).slice(0, -1))

/** Bends only the corners of a shape, for small ones whose sides can stay straight. */
export const bendCorners = (shape: Shape): Shape => shape.map((corner) => bend(corner))
