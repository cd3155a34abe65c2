import { once } from 'es-toolkit'
import { findCell, isOurs } from './cells'
import { Grid } from './Grid'
import { woodAt } from './landscape'
import { type Layout, layOutDistrict, layOutPark } from './layOutDistrict'
import { nameDistrict, nameMainStreet } from './names'
import { randomRow } from './random'
import { centreOf, type Shape } from './shapes'
import type { Street } from './streets'
import { townAt } from './towns'
import { type Box, type Point, widen } from './units'
import { waterAt } from './water'

/** A part of a town, or of the land around it. Main streets run between districts. */
export interface District {
  name: string
  shape: Shape
  centre: Point
  /** From 0 at the edge of a town to 1 in its middle; below 0 is countryside. */
  density: number
  /** Whether the whole district is a park. */
  isPark: boolean
  /** Streets and houses don't have to be checked for water. */
  isFarFromWater: boolean
  /** The roads around it, without those that belong to neighbours. */
  borders: Street[]
  /** Its streets and blocks, created when they are first needed. */
  inside(): Layout
}

export const districtGrid = new Grid(0.64, 30)

/** No district reaches farther than this from its site. */
export const REACH = 1.2

const AROUND = [0, 1, 2, 3, 4, 5, 6, 7].map((turn): Point => {
  const angle = (turn * Math.PI) / 4
  return [0.7 * Math.cos(angle), 0.7 * Math.sin(angle)]
})
const isFarFromWater = ([x, y]: Point) =>
  waterAt(x, y) < -0.35 && AROUND.every(([right, down]) => waterAt(x + right, y + down) < -0.35)

/** Planning a district takes a while, so the most recently used ones are kept. */
export const getDistrict = districtGrid.fill(4000, (column, row): District => {
  const siteAt = (right: number, down: number) => districtGrid.spot(column + right, row + down, 0.15)
  const site = siteAt(0, 0)
  const { shape, borders } = findCell(([right, down]) => siteAt(right, down), REACH)
  const next = randomRow(districtGrid.wrap(column), row, 32)
  const density = townAt(...site)
  const isTown = density > 0
  const isPark = isTown && next() < 0.05
  return {
    name: nameDistrict(next),
    shape,
    centre: centreOf(shape),
    density,
    isPark,
    isFarFromWater: isFarFromWater(site),
    borders: borders
      .map(({ from, to, neighbour }) => {
        // In the country not every border has a road.
        const hasRoad = isOurs(neighbour) && (isTown || next() < 0.75)
        const street: Street = { kind: isTown ? 'main' : 'side', name: nameMainStreet(next), from, to }
        return hasRoad ? street : null
      })
      .filter((street) => street !== null),
    inside: once(() =>
      isPark
        ? layOutPark(shape, next)
        : layOutDistrict(shape, { density, isWooded: woodAt(...site) > 0 }, next),
    ),
  }
})

/** All districts that may reach into a box. */
export const districtsWithin = (box: Box): District[] =>
  Array.from(districtGrid.squaresWithin(widen(box, REACH)), (square) => getDistrict(...square))
