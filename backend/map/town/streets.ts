import { bendLine } from './bend'
import { between } from './shapes'
import type { Point } from './units'
import { waterAt } from './water'

export type StreetKind = 'main' | 'side' | 'lane' | 'path'

/** The plan of a street: a straight line that ignores water. */
export interface Street {
  kind: StreetKind
  /** Paths have none. */
  name: string
  from: Point
  to: Point
}

/** How far from the shore streets end: they are wide, and reach a little beyond their lines. */
const BANK = 0.003

/** Roughly where the line from dry land into the water crosses the shore. */
function findShore(dry: Point, wet: Point): Point {
  let [from, to] = [dry, wet]
  for (let step = 0; step < 6; step++) {
    const middle = between(from, to, 0.5)
    if (waterAt(...middle) < -BANK) from = middle
    else to = middle
  }
  return from
}

/** The lines of a street on land. Main streets have bridges, and the others end at the shore. */
export function layStreet({ kind, from, to }: Street, isFarFromWater: boolean): Point[][] {
  const points = bendLine(from, to)
  if (isFarFromWater) return [points]
  const isDry = points.map(([x, y]) => waterAt(x, y) < 0)
  const hasBridge = kind === 'main' && isDry[0] && isDry.at(-1)
  if (isDry.every(Boolean) || hasBridge) return [points]
  const parts: Point[][] = [[]]
  points.forEach((point, index) => {
    const before = points[index - 1]
    if (isDry[index]) {
      if (before && !isDry[index - 1]) parts.push([findShore(point, before)])
      parts.at(-1)!.push(point)
    } else if (before && isDry[index - 1]) parts.at(-1)!.push(findShore(before, point))
  })
  return parts.filter((part) => part.length > 1)
}
