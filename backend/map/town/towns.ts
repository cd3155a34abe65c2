import { minBy } from 'es-toolkit'
import { Grid } from './Grid'
import { nameRegion, nameSea, nameTown } from './names'
import { sumWaves } from './noise'
import { randomRow } from './random'
import { type Box, type Point, widen } from './units'
import { CAPITAL, seaAt } from './water'

export interface Town {
  name: string
  at: Point
  /** The approximate radius of the town; 0 if there is no room for one. */
  reach: number
}

const CAPITAL_REACH = 8.5
const distance = ([x1, y1]: Point, [x2, y2]: Point) => Math.hypot(x1 - x2, y1 - y2)

const townGrid = new Grid(12.8, 20)
const [capitalColumn, capitalRow] = CAPITAL.map((value) => Math.floor(value / townGrid.size))

const getTown = townGrid.fill(5000, (column, row): Town => {
  if (column === capitalColumn && row === capitalRow) {
    return { name: 'Quillhaven', at: CAPITAL, reach: CAPITAL_REACH }
  }
  const at = townGrid.spot(column, row, 0.2)
  const isFree = seaAt(...at) < -0.3 && distance(at, CAPITAL) > CAPITAL_REACH + 2
  return {
    name: nameTown(townGrid.wrap(column), row),
    at,
    // Most are small.
    reach: isFree ? 2.8 + 4 * townGrid.random(column, row, 2) ** 3 : 0,
  }
})

export const townsWithin = (box: Box): Town[] =>
  Array.from(townGrid.squaresWithin(box), (square) => getTown(...square)).filter(({ reach }) => reach)

const TOWN_EDGE = [
  [8, 0.35],
  [4, 0.35],
  [2, 0.25],
  [0.5, 0.12],
] as const

/** Above 0 is town, towards 1 its middle. */
export function townAt(x: number, y: number, step = 0): number {
  const column = Math.floor(x / townGrid.size)
  const row = Math.floor(y / townGrid.size)
  let nearest = -2
  for (let right = -1; right <= 1; right++) {
    for (let down = -1; down <= 1; down++) {
      const { at, reach } = getTown(column + right, row + down)
      if (reach) nearest = Math.max(nearest, 1 - Math.hypot(x - at[0], y - at[1]) / reach)
    }
  }
  return nearest < -0.5 ? nearest : nearest + sumWaves(TOWN_EDGE, x, y, 25, step)
}

/** A part of the land or the sea. */
export interface Region {
  name: string
  at: Point
  isSea: boolean
}

export const regionGrid = new Grid(256, 60)

export const getRegion = regionGrid.fill(1000, (column, row): Region => {
  const at = regionGrid.spot(column, row, 0.2)
  const isSea = seaAt(...at) > 0
  const next = randomRow(regionGrid.wrap(column), row, 62)
  return { name: isSea ? nameSea(next) : nameRegion(next), at, isSea }
})

const nameOfNearest = (places: { name: string; at: Point }[], place: Point) =>
  minBy(places, ({ at }) => distance(at, place))?.name ?? ''

/** The town and the region that somebody is in; the town is empty far out at sea. */
export function findNames(place: Point): { town: string; region: string } {
  const box = [...place, ...place] as const
  const regions = Array.from(regionGrid.squaresWithin(widen(box, regionGrid.size)), (square) =>
    getRegion(...square),
  )
  return {
    town: nameOfNearest(townsWithin(widen(box, townGrid.size)), place),
    region: nameOfNearest(regions, place),
  }
}
