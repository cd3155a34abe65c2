import { bendLine } from './bend'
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

/** The lines of a street on land. Main streets have bridges, and the others end in the water, which covers them. */
export function layStreet({ kind, from, to }: Street, isFarFromWater: boolean): Point[][] {
  const points = bendLine(from, to)
  if (isFarFromWater) return [points]
  const isDry = points.map(([x, y]) => waterAt(x, y) < 0)
  const hasBridge = kind === 'main' && isDry[0] && isDry.at(-1)
  if (isDry.every(Boolean) || hasBridge) return [points]
  const parts: Point[][] = [[]]
  points.forEach((point, index) => {
    const part = parts.at(-1)!
    if (isDry[index]) part.push(point)
    else if (part.length) {
      if (kind !== 'main') part.push(point)
      parts.push([])
    }
  })
  return parts.filter((part) => part.length > 1)
}
