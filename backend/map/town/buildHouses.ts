import { bendCorners } from './bend'
import { isNearHighway } from './highways'
import type { Block } from './layOutDistrict'
import { randomRow } from './random'
import { areaOf, halve, type Shape, shrink } from './shapes'
import type { Point } from './units'
import { waterAt } from './water'

/** The distance from the middle of the street to the houses. */
const PAVEMENT = 0.0075
/** The smallest distance between a highway and a house. */
const VERGE = 0.03
const LARGEST_PLOT = 0.00042
const SMALLEST_HOUSE = 0.00004

/** The houses of a block: it is cut into plots, most of which have one. */
export function buildHouses({ shape, seed }: Block, isFarFromWater: boolean): Shape[] {
  const next = randomRow(seed, 0, 50)
  const build = (plot: Shape): Shape[] => {
    const parts = areaOf(plot) > LARGEST_PLOT * (0.8 + next()) && halve(plot, 0.4 + 0.2 * next())
    if (parts) return parts.halves.flatMap(build)
    const house = next() < 0.12 ? [] : shrink(plot, 0.0012 + 0.0018 * next())
    return house.length > 2 && areaOf(house) > SMALLEST_HOUSE ? [bendCorners(house)] : []
  }
  const hasHighway = isNearHighway(shape[0]!, 0.2)
  const isFree = (corner: Point) =>
    (isFarFromWater || waterAt(...corner) < -0.008) && !(hasHighway && isNearHighway(corner, VERGE))
  return build(shrink(shape, PAVEMENT)).filter((house) => house.every(isFree))
}
