import { toRadians } from '../../../src/core/geo/sphere'

/**
 * The quarter that each of the four steps of the Hilbert curve visits, by the curve's orientation. The first bit is the
 * column, the second the row.
 */
const QUARTERS = [
  [0, 1, 3, 2],
  [0, 2, 3, 1],
  [3, 2, 0, 1],
  [3, 1, 0, 2],
]
/** How each step changes the curve's orientation inside its quarter. */
const TURNS = [1, 0, 0, 3]

const bend = (slope: number) =>
  slope >= 0 ? 0.5 * Math.sqrt(1 + 3 * slope) : 1 - 0.5 * Math.sqrt(1 - 3 * slope)

/**
 * The token of the S2 cell in which a place lies. S2 projects the earth onto a cube and divides each face into quarters
 * again and again, in the order of a Hilbert curve.
 */
export function s2CellToken(lat: number, lng: number, level: number): string {
  const x = Math.cos(toRadians(lat)) * Math.cos(toRadians(lng))
  const y = Math.cos(toRadians(lat)) * Math.sin(toRadians(lng))
  const z = Math.sin(toRadians(lat))
  const sizes = [x, y, z].map(Math.abs)
  const axis = sizes.indexOf(Math.max(...sizes))
  const face = axis + ([x, y, z][axis]! < 0 ? 3 : 0)
  const [across, up] = [
    [y / x, z / x],
    [-x / y, z / y],
    [-x / z, -y / z],
    [z / x, y / x],
    [z / y, -x / y],
    [-y / z, -x / z],
  ][face]!.map((slope) => Math.floor(bend(slope) * 2 ** level)) as [number, number]

  let steps = BigInt(face)
  let turn = face & 1
  for (let bit = level - 1; bit >= 0; bit--) {
    const quarter = (((across >> bit) & 1) << 1) | ((up >> bit) & 1)
    const step = QUARTERS[turn]!.indexOf(quarter)
    steps = (steps << 2n) | BigInt(step)
    turn ^= TURNS[step]!
  }
  // A 1 bit marks the end of the steps.
  const id = ((steps << 1n) | 1n) << BigInt(60 - 2 * level)
  return id.toString(16).padStart(16, '0').replace(/0+$/, '')
}
