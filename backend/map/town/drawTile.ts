import { bendLine } from './bend'
import { findCell, isOurs } from './cells'
import { districtsWithin } from './districts'
import { drawDistrict } from './drawDistrict'
import { highwaysWithin } from './highways'
import { hillAt, woodAt } from './landscape'
import { TileDrawing } from './TileDrawing'
import { getRegion, regionGrid, townAt, townsWithin } from './towns'
import { centreOfBox, widen } from './units'
import { lakeAt, riverHeight, seaAt, seaDepthAt, waterAt } from './water'

/** The first zoom that shows the area of towns. Below it, there are only names of the largest ones. */
const TOWNS_ZOOM = 7

/** The first zoom that shows streets, and the districts between them. */
const STREETS_ZOOM = 11

/** A vector tile of the made-up land, drawn when it is asked for. Its layers are those that `createStyle` names. */
export const drawTile = (zoom: number, column: number, row: number): Uint8Array =>
  drawLand(zoom, column, row).finish()

export function drawLand(zoom: number, column: number, row: number): TileDrawing {
  const tile = new TileDrawing(zoom, column, row)
  drawWater(tile)
  if (zoom < 13) drawWoods(tile)
  if (zoom < STREETS_ZOOM) {
    drawHills(tile)
    drawRegions(tile)
  }
  if (zoom >= 5) {
    drawTowns(tile)
    drawHighways(tile)
  }
  if (zoom >= STREETS_ZOOM) {
    for (const district of districtsWithin(tile.box)) drawDistrict(tile, district)
  }
  return tile
}

function drawWater(tile: TileDrawing) {
  const isNear = tile.zoom >= 12
  const water = tile.measure(tile.zoom < 14 ? 64 : 40, isNear ? waterAt : lakeAt)
  water.fill('water')
  water.fill('deep-water', tile.zoom < 14 ? 0.35 : 0.02)
  if (seaAt(...centreOfBox(tile.box)) > -tile.size) tile.measure(40, seaDepthAt).fill('sea-depths')
  if (tile.zoom >= 6 && !isNear) tile.measure(64, riverHeight).trace('rivers')
}

function drawWoods(tile: TileDrawing) {
  const hasTowns = tile.zoom >= TOWNS_ZOOM
  const woods = tile.measure(48, (x, y, step) => {
    const height = woodAt(x, y, step)
    return hasTowns && height > 0 ? height - Math.max(0, townAt(x, y, step)) : height
  })
  woods.fill('wood')
}

function drawHills(tile: TileDrawing) {
  const hills = tile.measure(40, hillAt)
  hills.fill('hills')
  hills.fill('hills', 0.25)
}

function drawRegions(tile: TileDrawing) {
  for (const [column, row] of regionGrid.squaresWithin(widen(tile.box, regionGrid.size))) {
    const { name, at, isSea } = getRegion(column, row)
    // Zoomed out, there is only room for some of the names.
    if (tile.zoom >= 2 || (column % 4 === 0 && row % 4 === 0)) {
      tile.addPoint('places', at, { name, kind: isSea ? 'sea' : 'region' })
    }
    if (tile.zoom < 3) continue
    const siteAt = (right: number, down: number) => getRegion(column + right, row + down).at
    const { borders } = findCell(([right, down]) => siteAt(right, down), 2 * regionGrid.size)
    for (const { from, to, neighbour } of borders) {
      if (isOurs(neighbour)) tile.addLine('borders', bendLine(from, to, regionGrid.size / 2))
    }
  }
}

function drawTowns(tile: TileDrawing) {
  if (tile.zoom >= TOWNS_ZOOM && tile.zoom < STREETS_ZOOM) {
    const towns = tile.measure(48, townAt)
    towns.fill('town')
    towns.fill('town-centre', 0.5)
  }
  const smallest = [6, 4.5][tile.zoom - 5] ?? 0
  for (const { name, at, reach } of townsWithin(tile.box)) {
    if (reach >= smallest) tile.addPoint('places', at, { name, kind: 'town', size: reach })
  }
}

function drawHighways(tile: TileDrawing) {
  const step = Math.max(tile.size / 24, 0.05)
  for (const { name, line } of highwaysWithin(tile.box, step, tile.zoom < 8)) {
    tile.addLine('streets', line, { kind: 'highway', name })
  }
}
