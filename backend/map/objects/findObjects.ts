import type { MapBounds } from '../../../src/core/geo/bounds'
import { isLocationInBounds } from '../../../src/core/geo/bounds'
import { districtPlaces, getDistrict } from '../town/districts'
import { toPlace, toUnits } from '../town/land'
import { random, randomRow } from '../town/random'
import { centreOf } from '../town/shapes'
import { KINDS, type KindName } from './KINDS'
import type { MapObject } from './MapObject'

export interface MapObjects {
  /** All that somebody has seen so far. */
  known: Map<string, MapObject>
  /** How many times as much as usual stands on the map. */
  crowd: number
}

/** Those who want a few from a large box get no more. */
const FEW = 250
const MOST = 5000
/** In a larger box only some districts show what they have. */
const MOST_DISTRICTS = 400

const KIND_NAMES = Object.keys(KINDS) as KindName[]
const writeId = (kind: KindName, column: number, row: number, index: number) =>
  `${kind.toLowerCase().replaceAll('_', '-')}-${column}-${row}-${index}`

/** Makes the object that always stands there, or nothing where nothing can: in the water. */
function createObject(kind: KindName, column: number, row: number, index: number): MapObject | undefined {
  const { streets, blocks } = getDistrict(column, row).inside()
  const next = randomRow(column, row, 1000 + KIND_NAMES.indexOf(kind) * 10_000 + index)
  const named = streets.filter(({ name }) => name)
  const street = named[Math.floor(next() * named.length)]
  const parks = kind === 'PARK' ? blocks.filter(({ kind, name }) => kind === 'park' && name) : []
  const park = parks[index]
  if (!street || (kind === 'PARK' && !park)) return
  const place = toPlace(park ? centreOf(park.shape) : street.line[Math.floor(next() * street.line.length)]!)
  const { field, create } = KINDS[kind] as { field?: string; create: (typeof KINDS)['PARK']['create'] }
  const id = writeId(kind, column, row, index)
  const name = park?.name ?? street.name
  return {
    id,
    mapObjectType: kind,
    isHidden: false,
    place,
    ...(field && { [field]: create({ id, name, place, around: street.line.map(toPlace), next }) }),
  }
}

function getObject(objects: MapObjects, ...where: Parameters<typeof createObject>): MapObject | undefined {
  const id = writeId(...where)
  const object = objects.known.get(id) ?? createObject(...where)
  if (object) objects.known.set(id, object)
  return object
}

export function findObject(objects: MapObjects, id: string): MapObject | undefined {
  const [, name = '', ...numbers] = /^([a-z-]+)-(\d+)-(\d+)-(\d+)$/.exec(id) ?? []
  const kind = KIND_NAMES.find((kind) => kind === name.toUpperCase().replaceAll('-', '_'))
  const [column, row, index] = numbers.map(Number) as [number, number, number]
  return objects.known.get(id) ?? (kind && getObject(objects, kind, column, row, index))
}

/** From 0 to 1: who comes first where not all can. It never changes, so that nothing blinks while a map moves. */
const rankOf = (...where: [number, number]) => random(...where, 71)

/** West of a box that spans the 180th meridian lies its other half. */
const toBoxes = ({ sw, ne }: MapBounds): MapBounds[] =>
  sw.lng <= ne.lng
    ? [{ sw, ne }]
    : [
        { sw, ne: { ...ne, lng: 180 } },
        { sw: { ...sw, lng: -180 }, ne },
      ]

export function findObjectsWithin(
  objects: MapObjects,
  bounds: MapBounds,
  kinds: readonly string[],
  wantsFew: boolean,
): MapObject[] {
  const places = toBoxes(bounds).flatMap(({ sw, ne }) => [
    ...districtPlaces([...toUnits(ne.lat, sw.lng), ...toUnits(sw.lat, ne.lng)]),
  ])
  const share = MOST_DISTRICTS / places.length
  const found = places
    .filter((place) => rankOf(...place) < share)
    .flatMap(([column, row]) =>
      KIND_NAMES.filter((kind) => kinds.includes(kind)).flatMap((kind, index) => {
        const count = Math.floor(KINDS[kind].density * objects.crowd + random(column, row, 72 + index))
        return Array.from({ length: count }, (_, number) => getObject(objects, kind, column, row, number))
      }),
    )
    .filter((object) => object !== undefined)
    .filter(({ place }) => isLocationInBounds(place, bounds))
  const most = wantsFew && objects.crowd === 1 ? FEW : MOST
  if (found.length <= most) return found
  const rank = ({ place }: MapObject) => rankOf(Math.round(place.lat * 1e6), Math.round(place.lng * 1e6))
  return found.sort((a, b) => rank(a) - rank(b)).slice(0, most)
}
