import { EARTH_RADIUS_METERS, toRadians } from '../../../src/core/geo/sphere'
import { EXTENT, type GroundKind, type NameKind } from '../../../src/glenmora-maps/tile-worker/GROUND_KINDS'
import type { BlockKind } from '../town/layOutDistrict'
import { cutShape, type Shape, sidesOf } from '../town/shapes'
import type { StreetKind } from '../town/streets'
import type { Feature, TileDrawing } from '../town/TileDrawing'
import { type Point, toPlace, UNITS_ZOOM } from '../town/units'
import { GroundWriter } from './GroundWriter'

const EARTH_METERS = 2 * Math.PI * EARTH_RADIUS_METERS

/** From afar, a town has too many houses to draw, and they are too small to see. */
const HOUSES_ZOOM = 15

type DrawnKind = Exclude<GroundKind, NameKind>

/** What the flat map's layers and kinds become in the 3D map. */
const AREAS: Record<Exclude<BlockKind, 'houses'> | 'water', DrawnKind> = {
  wood: 'park',
  meadow: 'park',
  park: 'park',
  square: 'parking',
  school: 'parking',
  field: 'sand',
  water: 'water',
}
const LINES: Record<StreetKind | 'highway' | 'rivers', DrawnKind> = {
  highway: 'roadXL',
  main: 'roadL',
  side: 'roadM',
  lane: 'roadM',
  path: 'roadS',
  rivers: 'stream',
}

/** The most important names are the largest. */
const PLACE_PRIORITIES: Record<string, number> = { region: 7900, sea: 7900, town: 7850, district: 7800 }
const USUAL_PLACE_PRIORITY = 6500
const ROAD_PRIORITIES: Record<string, number> = { highway: 7600, main: 7500 }
const USUAL_ROAD_PRIORITY = 7000
/** The smallest part of a tile's width for each letter of a road's name. */
const LETTER_ROOM = 0.03

/** The part of an area that is on the tile itself. Beyond the edge, the next tile continues it. */
function cutAtEdges(ring: Shape): Shape {
  let part = ring
  if (part.some(([x, y]) => x < 0 || y < 0 || x > EXTENT || y > EXTENT)) {
    part = cutShape(part, [0, 0], [-1, 0])
    part = cutShape(part, [EXTENT, 0], [1, 0])
    part = cutShape(part, [0, 0], [0, -1])
    part = cutShape(part, [0, EXTENT], [0, 1])
    part = part.map(([x, y]) => [Math.round(x), Math.round(y)])
  }
  return part.filter(([x, y], index) => {
    const next = part[(index + 1) % part.length]!
    return x !== next[0] || y !== next[1]
  })
}

const isClockwise = (ring: Shape) =>
  sidesOf(ring).reduce((sum, [[x1, y1], [x2, y2]]) => sum + x1 * y2 - x2 * y1, 0) > 0

const isOnTile = (point: Point) => point.every((place) => place >= 0 && place < EXTENT)

const lengthOf = (line: Point[]) =>
  line.slice(1).reduce((sum, [x, y], index) => sum + Math.hypot(x - line[index]![0], y - line[index]![1]), 0)

/** Adds each road's name once per tile, in the middle of its longest part, if there is room for it. */
function addRoadNames(ground: GroundWriter, roads: Feature[]): void {
  const longest = new Map<string, { kind: string; line: Point[]; length: number }>()
  for (const { tags, geometry } of roads) {
    const { name, kind } = tags as { name?: string; kind: string }
    const line = (geometry[0] as Point[]).filter(isOnTile)
    const length = lengthOf(line)
    if (name && length > (longest.get(name)?.length ?? name.length * LETTER_ROOM * EXTENT))
      longest.set(name, { kind, line, length })
  }
  for (const [name, { kind, line }] of longest) {
    const middle = Math.floor((line.length - 1) / 2)
    const priority = ROAD_PRIORITIES[kind] ?? USUAL_ROAD_PRIORITY
    ground.addName('roadName', name, priority, line.slice(middle, middle + 2))
  }
}

/** Writes one tile of the made-up land in the format of the 3D map. */
export function writeGround(tile: TileDrawing): Buffer {
  const [left, top, right, bottom] = tile.box
  const { lat } = toPlace([(left + right) / 2, (top + bottom) / 2])
  const metersPerUnit = (EARTH_METERS * Math.cos(toRadians(lat))) / 2 ** UNITS_ZOOM
  const ground = new GroundWriter(metersPerUnit * tile.size)
  const addArea = (kind: DrawnKind, { geometry, tags }: Feature) => {
    const rings = (geometry as Shape[]).map(cutAtEdges).filter((ring) => ring.length > 2)
    if (!rings.length) return
    // The walls of a house face away from it, so its outline has to have a direction.
    if (kind === 'house' && !isClockwise(rings[0]!)) rings[0]!.reverse()
    ground.add(kind, rings, Number(tags.floors))
  }
  for (const [layer, { features }] of Object.entries(tile.layers)) {
    for (const feature of features) {
      const kind = String(feature.tags.kind ?? layer)
      if (layer === 'streets' || layer === 'rivers')
        ground.add(LINES[kind as keyof typeof LINES], feature.geometry as Shape[])
      else if (layer === 'houses') {
        if (tile.zoom >= HOUSES_ZOOM) addArea('house', feature)
      } else if (['grounds', 'wood', 'water'].includes(layer))
        addArea(AREAS[kind as keyof typeof AREAS], feature)
      else if (layer === 'places') {
        const priority = PLACE_PRIORITIES[kind] ?? USUAL_PLACE_PRIORITY
        ground.addName('placeName', String(feature.tags.name), priority, feature.geometry as Point[])
      }
    }
  }
  addRoadNames(ground, tile.layers.streets?.features ?? [])
  return ground.finish()
}
