import { bendShape, FARTHEST_BEND } from './bend'
import { buildHouses } from './buildHouses'
import type { District } from './districts'
import type { Block } from './layOutDistrict'
import { Memory } from './Memory'
import { randomRow } from './random'
import { areaOf, between, centreOf, type Shape } from './shapes'
import { layStreet, type StreetKind } from './streets'
import { LAST_ZOOM, type TileDrawing } from './TileDrawing'
import { mayTouch, widen } from './units'
import { waterAt } from './water'

/** The first zoom that shows what is inside a district. */
const INSIDE_ZOOM = 12

/** The first zoom that shows a kind of street. */
const STREET_ZOOMS: Record<StreetKind, number> = { main: 11, side: 11, lane: 13, path: 14 }

/** Neighbouring tiles share the blocks at their edges, and tiles that are zoomed in all show the same few. */
const houses = new Memory<Block, Shape[]>(3000)

/** Houses are taller towards the middle of a town, but not all of them. */
const countFloors = (house: Shape, density: number): number =>
  2 + Math.floor(5 * Math.max(density, 0) * ((areaOf(house) * 1e6) % 1))

/** Draws the streets, parks and houses of a district that are visible at the tile's zoom. */
export function drawDistrict(tile: TileDrawing, district: District) {
  const { name, shape, centre, density, isPark, isFarFromWater, borders } = district
  if (density > 0) tile.addShape(density > 0.5 ? 'town-centre' : 'town', bendShape(shape))
  if (density > 0 && tile.zoom >= INSIDE_ZOOM) tile.addPoint('places', centre, { name, kind: 'district' })

  // The plan has straight lines. Once they are bent, more of them can reach into the tile.
  const around = widen(tile.box, FARTHEST_BEND)
  const hasInside = tile.zoom >= INSIDE_ZOOM || isPark
  const { streets, blocks } = hasInside ? district.inside() : { streets: [], blocks: [] }
  for (const street of [...streets, ...borders]) {
    const { kind, name, from, to } = street
    if (tile.zoom < STREET_ZOOMS[kind] || !mayTouch([from, to], around)) continue
    const tags: Record<string, string> = name && tile.zoom > 12 ? { kind, name } : { kind }
    for (const line of layStreet(street, isFarFromWater)) tile.addLine('streets', line, tags)
  }
  for (const block of blocks) {
    if (!mayTouch(block.shape, around)) continue
    if (block.kind !== 'houses') drawGround(tile, block)
    else if (tile.zoom >= 14) {
      for (const house of houses.get(block, () => buildHouses(block, isFarFromWater))) {
        tile.addShape('houses', house, { floors: countFloors(house, density) })
      }
    }
  }
}

function drawGround(tile: TileDrawing, { kind, name, shape, seed }: Block) {
  const area = areaOf(shape)
  if (tile.zoom < 13 && area < 0.01) return
  const bent = bendShape(shape)
  tile.addShape('grounds', bent, { kind })
  const centre = centreOf(bent)
  if (name && tile.zoom >= (area > 0.1 ? 12 : 14) && waterAt(...centre) < -0.03) {
    tile.addPoint('places', centre, { name, kind })
  }
  if (kind !== 'park' || tile.zoom < LAST_ZOOM) return
  const next = randomRow(seed, 0, 51)
  for (let tree = 0; tree < 500 * Math.sqrt(area); tree++) {
    const corner = bent[Math.floor(next() * bent.length)]!
    tile.addPoint('trees', between(centre, corner, 0.9 * Math.sqrt(next())))
  }
}
