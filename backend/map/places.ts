import { orderBy, uniqBy } from 'es-toolkit'
import { getBoundsAroundPoint } from '../../src/core/geo/bounds'
import type { LatLng } from '../../src/core/geo/LatLng'
import { bend } from './town/bend'
import { districtGrid, getDistrict } from './town/districts'
import { nameOfPlace } from './town/nameOfPlace'
import { between, centreOf } from './town/shapes'
import { toPlaceRecord } from './town/toPlaceRecord'
import { type Point, toPlace, toUnits } from './town/units'
import { CAPITAL } from './town/water'

interface NamedPlace {
  id: string
  name: string
  at: Point
}

const MOST = 20

/** The streets and parks of a district. */
function listPlaces(column: number, row: number): NamedPlace[] {
  const { streets, blocks } = getDistrict(column, row).inside()
  const toNamed = (name: string, at: Point) => ({ id: `${column}:${row}:${name}`, name, at: bend(at) })
  return [
    ...streets.flatMap(({ name, from, to }) => (name ? toNamed(name, between(from, to, 0.5)) : [])),
    ...blocks.flatMap(({ name, shape }) => (name ? toNamed(name, centreOf(shape)) : [])),
  ]
}

const describe = (at: Point): string => nameOfPlace(toPlace(at)).label

/** Looks for a name around a place, or in the capital. */
export function searchPlaces(text: string, radius: number, around: LatLng | null) {
  const centre = around ? toUnits(around) : CAPITAL
  const { sw, ne } = getBoundsAroundPoint(radius, toPlace(centre))
  const [left, bottom] = toUnits(sw)
  const [right, top] = toUnits(ne)
  const found = Array.from(districtGrid.squaresWithin([left, top, right, bottom]), (square) =>
    listPlaces(...square),
  )
    .flat()
    .filter(({ name }) => name.toLowerCase().includes(text.trim().toLowerCase()))
  const nearest = orderBy(found, [({ at: [x, y] }) => Math.hypot(x - centre[0], y - centre[1])], ['asc'])
  return uniqBy(nearest, ({ name }) => name)
    .slice(0, MOST)
    .map(({ id, name, at }) => ({ placeId: id, name, description: describe(at) }))
}

export function findPlace(id: string) {
  const [column, row, name] = id.split(':')
  if (!districtGrid.has(Number(column), Number(row))) return null
  const place = listPlaces(Number(column), Number(row)).find((place) => place.name === name)
  if (!place) return null
  return {
    ...toPlaceRecord(toPlace(place.at)),
    placeId: id,
    name,
    formattedAddress: `${name}, ${describe(place.at)}`,
  }
}
