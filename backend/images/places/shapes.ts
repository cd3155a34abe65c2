import { arc, below, box, corners, ellipse, type Outline, type Shape } from '../paint'

export const wave = (height: number, depth = 2, length = 4) =>
  below((x) => height + depth * Math.sin(x / length))

export const hill = (top: number, summit = 50) => below((x) => top + ((x - summit) / 14) ** 2)

export const arch = (width: number, top: number, bottom: number): Outline => [
  ...arc(50, top + width, width, width, 180, 360),
  ...corners(50 + width, bottom, 50 - width, bottom),
]

export const tree = (x: number, foot: number, height: number, colour: string): Shape[] => [
  ['#7a5238', box(x - 1.5, foot - height / 3, x + 1.5, foot)],
  [colour, ellipse(x, foot - height * 0.62, height * 0.3, height * 0.4)],
]

export const house = (left: number, top: number, width: number, wall: string, roof: string): Shape[] => [
  [wall, box(left, top, left + width, 84)],
  [roof, corners(left - 3, top, left + width / 2, top - width * 0.7, left + width + 3, top)],
  ['#fff3c4', box(left + width * 0.3, top + 8, left + width * 0.7, top + 8 + width * 0.45)],
]

/** A line with round ends, from one x and y to the next. */
export const line = (colour: string, width: number, ...numbers: number[]): Shape[] => {
  const points = corners(...numbers)
  return points.slice(1).map(([x, y], index) => {
    const [fromX, fromY] = points[index]!
    const angle = (Math.atan2(y - fromY, x - fromX) * 180) / Math.PI
    const end = (x: number, y: number, turn: number) =>
      arc(x, y, width / 2, width / 2, angle + turn, angle + turn + 180)
    return [colour, [...end(fromX, fromY, 90), ...end(x, y, -90)]]
  })
}

const STEPS_OF_A_CURVE = 8

/** Where a soft line is between `from` and `to`, on one axis. The points before and after them give its direction. */
const bend = (before: number, from: number, to: number, after: number, share: number) =>
  from +
  ((to - before) * share +
    (2 * before - 5 * from + 4 * to - after) * share ** 2 +
    (3 * from - before - 3 * to + after) * share ** 3) /
    2

/** A soft outline through points, written as "x,y x,y". A point that is there twice makes a sharp corner. */
export const soft = (text: string): Outline => {
  const points = corners(...text.split(/[ ,]/).map(Number))
  return points.flatMap((from, index) => {
    const at = (step: number) => points.at((index + step) % points.length)!
    const [before, to, after] = [at(-1), at(1), at(2)]
    if (from[0] === to[0] && from[1] === to[1]) return [from]
    return Array.from({ length: STEPS_OF_A_CURVE }, (_, step) => {
      const at = (axis: 0 | 1) =>
        bend(before[axis], from[axis], to[axis], after[axis], step / STEPS_OF_A_CURVE)
      return [at(0), at(1)] as const
    })
  })
}

export const mirrored = (shapes: readonly Shape[]): Shape[] =>
  shapes.map(([colour, outline]) => [colour, outline.map(([x, y]) => [100 - x, y])])

export const onBothSides = (shapes: readonly Shape[]): Shape[] => [...shapes, ...mirrored(shapes)]
