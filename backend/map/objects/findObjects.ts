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
  /** All that somebody has asked for so far; null where there was no room for it. */
  known: Map<string, MapObject | null>
  /** What people have put there, by their own ids for it. */
  placed: Map<string, MapObject>
  /** About how many things a phone shows at zoom 13, whatever it asks for; null leaves the land as it is. */
  crowd: number | null
}

/** Who wants a few gets about so many from a large box, and everybody else about as many as the other. */
const FEW = 250
const MOST = 2000

/** In a larger box only some districts show what they have. */
const MOST_DISTRICTS = 400
/** A phone shows so many at zoom 13. */
const DISTRICTS_ON_PHONE = 50

function getObject({ known }: MapObjects, kind: MapObjectType, address: Address): MapObject | null {
  const id = writeId(kind, address)
  const object = known.get(id)
  if (object !== undefined) return object
  const created = createObject(kind, address)
  known.set(id, created)
  return created
}

/** Looks for what somebody has seen, or could have. */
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

/** Across the 180th meridian, its right side lies beyond the world's. */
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
 * The one district that stands for a square of the land when there are too many to show. The square has 2 to the power
 * of `level` districts on each side. From nearer, the same one is seen beside others.
 */
function chooseDistrict(column: number, row: number, level: number): [column: number, row: number] {
  if (!level) return [column, row]
  const quarter = Math.floor(4 * random(column, row, 200 + level))
  return chooseDistrict(2 * column + (quarter % 2), 2 * row + Math.floor(quarter / 2), level - 1)
}

/** Where in a box to look for objects, and how many of all that is there can be shown. */
function chooseDistricts(box: Box, densities: [unknown, density: number][], most: number) {
  const count = ((box[2] - box[0]) * (box[3] - box[1])) / districtGrid.size ** 2
  const level = Math.max(0, Math.ceil(Math.log2(count / MOST_DISTRICTS) / 2))
  const squares = districtGrid.squaresWithin(scale(widen(box, REACH), 1 / 2 ** level))
  const districts = Array.from(squares, (square) => chooseDistrict(...square, level)).filter((district) =>
    mayTouch(getDistrict(...district).shape, widen(box, FARTHEST_BEND)),
  )
  const expected = (count / 4 ** level) * sumBy(densities, ([, density]) => density)
  return { districts, shownShare: most / expected }
}

/** What stands in a box. Where not all can be shown, the same ones are left out wherever the box moves. */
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

/** A meetup has its object's id, with an ending. */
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
