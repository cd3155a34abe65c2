import { sumBy } from 'es-toolkit'
import type { MapBounds } from '../../../src/core/geo/bounds'
import type { MapObjectType } from '../../../src/map/record/MapObjectType'
import { FARTHEST_BEND } from '../town/bend'
import { districtGrid, getDistrict, REACH } from '../town/districts'
import { random } from '../town/random'
import { type Box, isWithin, mayTouch, scale, toUnits, WORLD_SIZE, widen } from '../town/units'
import { countIn, createObject, KIND_NAMES, readId, writeId } from './createObject'
import { KINDS } from './kinds/KINDS'
import type { PlannedMeetup } from './kinds/planMeetup'
import type { Address } from './kinds/Seed'
import type { MapObject } from './MapObject'

export interface MapObjects {
  /** The objects that were requested so far; null where there was no room for one. */
  known: Map<string, MapObject | null>
  /** What people have put on the map, by the ids of their own records for it, such as meetups. */
  placed: Map<string, MapObject>
  /** About how many objects a phone shows at zoom 13, whatever kinds it requests; null for the usual number. */
  crowd: number | null
}

/** About how many objects a large box returns, with and without a request for few. */
const FEW = 250
const MOST = 2000

/** In a box with more districts than this, only some of them show their objects. */
const MAX_DISTRICTS = 400
/** The number of districts that a phone shows at zoom 13. */
const DISTRICTS_ON_PHONE = 50

function getObject({ known }: MapObjects, kind: MapObjectType, address: Address): MapObject | null {
  const id = writeId(kind, address)
  const object = known.get(id)
  if (object !== undefined) return object
  const created = createObject(kind, address)
  known.set(id, created)
  return created
}

/** Finds an object by its id, even if it was never requested before. */
export function findObject(objects: MapObjects, id: string): MapObject | null {
  const known = objects.known.get(id) ?? [...objects.placed.values()].find((object) => object.id === id)
  const found = readId(id)
  if (known || !found) return known ?? null
  const { kind, address } = found
  const isOnMap = districtGrid.has(address.column, address.row) && address.index < countIn(address, kind)
  return isOnMap ? getObject(objects, kind, address) : null
}

/** How many of each kind there are in a district, on average. */
function getDensities({ crowd }: MapObjects, kinds: MapObjectType[]): [MapObjectType, density: number][] {
  const usual = DISTRICTS_ON_PHONE * sumBy(kinds, (kind) => (KINDS[kind].isArea ? 0 : KINDS[kind].density))
  return kinds.map((kind) => {
    const { density, isArea } = KINDS[kind]
    return [kind, crowd && !isArea ? (density * crowd) / usual : density]
  })
}

/** If the bounds cross the 180th meridian, the right side of the box lies beyond the world's. */
function toBox({ sw, ne }: MapBounds): Box {
  const [left, bottom] = toUnits(sw)
  const [right, top] = toUnits(ne)
  return [left, top, right < left ? right + WORLD_SIZE : right, bottom]
}

function isInBox({ place }: MapObject, box: Box): boolean {
  const [x, y] = toUnits(place)
  return isWithin([x, y], box) || isWithin([x + WORLD_SIZE, y], box)
}

/**
 * When there are too many districts to show, chooses one for each square of 2 to the power of `level` districts on each
 * side. After zooming in, the same one is still shown, with others.
 */
function chooseDistrict(column: number, row: number, level: number): [column: number, row: number] {
  if (!level) return [column, row]
  const quarter = Math.floor(4 * random(column, row, 200 + level))
  return chooseDistrict(2 * column + (quarter % 2), 2 * row + Math.floor(quarter / 2), level - 1)
}

/** The districts in which to look for a box's objects, and the share of the objects that can be shown. */
function chooseDistricts(box: Box, densities: [unknown, density: number][], most: number) {
  const count = ((box[2] - box[0]) * (box[3] - box[1])) / districtGrid.size ** 2
  const level = Math.max(0, Math.ceil(Math.log2(count / MAX_DISTRICTS) / 2))
  const squares = districtGrid.squaresWithin(scale(widen(box, REACH), 1 / 2 ** level))
  const districts = Array.from(squares, (square) => chooseDistrict(...square, level)).filter((district) =>
    mayTouch(getDistrict(...district).shape, widen(box, FARTHEST_BEND)),
  )
  const expected = (count / 4 ** level) * sumBy(densities, ([, density]) => density)
  return { districts, shownShare: most / expected }
}

/**
 * The objects in a box. If there are too many, the same ones are always left out, so that objects don't come and go
 * while the map moves.
 */
export function findObjectsWithin(
  objects: MapObjects,
  bounds: MapBounds,
  wantedKinds: readonly string[],
  wantsFew: boolean,
): MapObject[] {
  const box = toBox(bounds)
  const densities = getDensities(
    objects,
    KIND_NAMES.filter((kind) => wantedKinds.includes(kind)),
  )
  const most = objects.crowd ?? (wantsFew ? FEW : MOST)
  const { districts, shownShare } = chooseDistricts(box, densities, most)
  const found = [...objects.placed.values()].filter(
    (object) => wantedKinds.includes(object.mapObjectType) && isInBox(object, box),
  )
  for (const [farColumn, row] of districts) {
    const column = districtGrid.wrap(farColumn)
    for (const [kind, density] of densities) {
      const count = countIn({ column, row }, kind, density)
      for (let index = 0; index < count; index++) {
        const rank = random(column, row, 1000 * (1 + KIND_NAMES.indexOf(kind)) + index)
        const object = rank < shownShare && getObject(objects, kind, { column, row, index })
        if (object && isInBox(object, box)) found.push(object)
      }
    }
  }
  return found
}

/** The id of a meetup on the map is the id of its map object with "-meetup" at the end. */
export function findMeetupOnMap(
  objects: MapObjects,
  id: string,
): { plan: PlannedMeetup; objectId: string } | null {
  const object = id.endsWith('-meetup') ? findObject(objects, id.slice(0, -'-meetup'.length)) : null
  return object?.event ? { plan: object.event as PlannedMeetup, objectId: object.id } : null
}

/** The meetups that are held at another object: they belong to the same district. */
export function findMeetupsAt(objects: MapObjects, id: string): PlannedMeetup[] {
  const host = readId(id)
  if (!host) return []
  const indexes = Array.from({ length: countIn(host.address, 'EVENT') }, (_, index) => index)
  return indexes
    .map((index) => getObject(objects, 'EVENT', { ...host.address, index }))
    .map((object) => object?.event as PlannedMeetup | undefined)
    .filter((meetup) => meetup !== undefined)
    .filter((meetup) => meetup.dropId === id)
}
