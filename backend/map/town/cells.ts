import { between, type Shape } from './shapes'
import type { Point } from './units'

/** How many squares away a neighbour is, to the right and down. */
type Way = readonly [right: number, down: number]

interface Corner {
  at: Point
  /** The neighbour on the other side of the border that starts here; null if there is none within reach. */
  neighbour: Way | null
}

const WAYS: Way[] = Array.from(
  { length: 25 },
  (_, index): Way => [(index % 5) - 2, Math.floor(index / 5) - 2],
)
  .filter(([right, down]) => right || down)
  .sort((one, other) => Math.hypot(...one) - Math.hypot(...other))

/** Cuts off the part of a cell that is nearer to a neighbour's site than to its own. */
function cut(corners: Corner[], site: Point, other: Point, neighbour: Way): Corner[] {
  const [right, down] = [other[0] - site[0], other[1] - site[1]]
  const border = (site[0] + other[0]) * 0.5 * right + (site[1] + other[1]) * 0.5 * down
  const beyond = corners.map(({ at }) => at[0] * right + at[1] * down - border)
  if (beyond.every((distance) => distance <= 0)) return corners
  return corners.flatMap((corner, index) => {
    const next = (index + 1) % corners.length
    const [before, after] = [beyond[index]!, beyond[next]!]
    const kept = before <= 0 ? [corner] : []
    if (before <= 0 === after <= 0) return kept
    const at = between(corner.at, corners[next]!.at, before / (before - after))
    return [...kept, { at, neighbour: before <= 0 ? neighbour : corner.neighbour }]
  })
}

export interface Cell {
  shape: Shape
  borders: { from: Point; to: Point; neighbour: Way }[]
}

/**
 * A Voronoi cell: everything that is nearer to one site than to any other. Each square of a grid has one site; `siteAt`
 * returns the one of a neighbour.
 */
export function findCell(siteAt: (way: Way) => Point, reach: number): Cell {
  const site = siteAt([0, 0])
  let corners: Corner[] = [
    [-reach, -reach],
    [reach, -reach],
    [reach, reach],
    [-reach, reach],
  ].map(([x, y]) => ({ at: [site[0] + x!, site[1] + y!], neighbour: null }))
  for (const way of WAYS) corners = cut(corners, site, siteAt(way), way)
  return {
    shape: corners.map(({ at }) => at),
    borders: corners.flatMap(({ at, neighbour }, index) =>
      neighbour ? [{ from: at, to: corners[(index + 1) % corners.length]!.at, neighbour }] : [],
    ),
  }
}

/** Whether this cell draws the border to a neighbour. Only one of the two does. */
export const isOurs = ([right, down]: Way): boolean => down > 0 || (down === 0 && right > 0)
