import { toDegrees } from '@/core/geo/sphere'

type Corner = [lng: number, lat: number]

/**
 * The quarter that each step of the Hilbert curve visits, by the curve's orientation. The first bit is the column, the
 * second the row.
 */
const QUARTERS = [
  [0b00, 0b01, 0b11, 0b10],
  [0b00, 0b10, 0b11, 0b01],
  [0b11, 0b10, 0b00, 0b01],
  [0b11, 0b01, 0b00, 0b10],
]
/** How each step changes the curve's orientation inside its quarter. */
const TURNS = [0b01, 0b00, 0b00, 0b11]

const FACE_BITS = 3
const CORNERS = [
  [0, 0],
  [0, 1],
  [1, 1],
  [1, 0],
] as const

/** Reverses the quadratic projection with which S2 makes the cells of a face similar in size. */
const straighten = (part: number) => (part >= 0.5 ? 4 * part ** 2 - 1 : 1 - 4 * (1 - part) ** 2) / 3

const toPoint = (face: number, u: number, v: number) =>
  [
    [1, u, v],
    [-u, 1, v],
    [-u, -v, 1],
    [-1, -v, -u],
    [v, -1, -u],
    [v, u, -1],
  ][face] as [number, number, number]

/**
 * The corners of the S2 cell with this token. S2 projects the earth onto a cube and divides each face into quarters
 * again and again, in the order of a Hilbert curve. Empty for whole faces and invalid tokens.
 */
export function getCellCorners(token: string): Corner[] {
  if (!/^[\da-f]{1,16}$/i.test(token)) return []
  const bits = BigInt(`0x${token.padEnd(16, '0')}`)
    .toString(2)
    .padStart(64, '0')
  const face = Number.parseInt(bits.slice(0, FACE_BITS), 2)
  // The last 1 bit marks the end of the steps.
  const level = (bits.lastIndexOf('1') - FACE_BITS) / 2
  if (face > 5 || level < 1 || !Number.isInteger(level)) return []

  let [column, row, turn] = [0, 0, face & 1]
  for (let n = 0; n < level; n++) {
    const step = Number.parseInt(bits.slice(FACE_BITS + 2 * n, FACE_BITS + 2 * n + 2), 2)
    const quarter = QUARTERS[turn]![step]!
    column = 2 * column + (quarter >> 1)
    row = 2 * row + (quarter & 1)
    turn ^= TURNS[step]!
  }
  const corners = CORNERS.map(([right, up]): Corner => {
    const [x, y, z] = toPoint(
      face,
      straighten((column + right) / 2 ** level),
      straighten((row + up) / 2 ** level),
    )
    return [toDegrees(Math.atan2(y, x)), toDegrees(Math.atan2(z, Math.hypot(x, y)))]
  })
  // Corners on the 180th meridian get the sign of the others, so that the cell doesn't span the whole world.
  const side = Math.sign(corners.find(([lng]) => lng && Math.abs(lng) !== 180)?.[0] ?? 1)
  return corners.map(([lng, lat]) => [Math.abs(lng) === 180 ? side * 180 : lng, lat])
}
