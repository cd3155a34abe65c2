import type { MapObjectType } from '../../../src/map/record/MapObjectType'
import { districtGrid, getDistrict } from '../town/districts'
import { randomRow } from '../town/random'
import { toPlace } from '../town/units'
import { waterAt } from '../town/water'
import { ROUTES_PER_STOP } from './kinds/createRoute'
import { findStreetPlace } from './kinds/findStreetPlace'
import { KINDS } from './kinds/KINDS'
import type { Address, Place, Seed } from './kinds/Seed'
import { nameLandmark } from './kinds/words'
import type { MapObject } from './MapObject'

export const KIND_NAMES = Object.keys(KINDS) as MapObjectType[]

export const writeId = (kind: MapObjectType, { column, row, index }: Address): string =>
  `${kind.toLowerCase().replaceAll('_', '-')}-${column}-${row}-${index}`

export function readId(id: string): { kind: MapObjectType; address: Address } | null {
  const [, name = '', ...numbers] = /^([a-z-]+)-(\d+)-(\d+)-(\d+)$/.exec(id) ?? []
  const kind = KIND_NAMES.find((kind) => kind === name.toUpperCase().replaceAll('-', '_'))
  const [column, row, index] = numbers.map(Number)
  return kind ? { kind, address: { column: column!, row: row!, index: index! } } : null
}

/** Makes sure that there are several routes with the same first stop where people look first. */
const countAtLeast = (column: number, row: number, kind: MapObjectType): number =>
  kind === 'MRL_ROUTE' && column === 12800 && row === 8515 ? ROUTES_PER_STOP : 0

/** How many objects of a kind a district has. With a density of 0.3, three out of ten districts have one. */
export const countIn = (
  { column, row }: Omit<Address, 'index'>,
  kind: MapObjectType,
  density = KINDS[kind].density,
): number =>
  Math.max(
    countAtLeast(column, row, kind),
    Math.floor(density + districtGrid.random(column, row, 100 + KIND_NAMES.indexOf(kind))),
  )

/**
 * In some districts, all objects of a kind are beside the first object of their `host` kind, so that both can be
 * tapped.
 */
function findHost(kind: MapObjectType, address: Address): Seed | null {
  const { host } = KINDS[kind]
  const { column, row, index } = address
  const isHosted = districtGrid.random(column, row, 70) < 0.4 && index < countIn(address, kind)
  return host && isHosted ? plant(host, { column, row, index: 0 }) : null
}
const besideHost = ({ name, at: [x, y] }: Seed, index: number): Place => ({
  name,
  at: [x + (index % 2 ? -0.03 : 0.03), y],
})

/** Decides where an object stands and what the place is called; null where there is no room for it. */
function plant(kind: MapObjectType, address: Address): Seed | null {
  const { column, row, index } = address
  const district = getDistrict(column, row)
  const next = randomRow(column, row, 1000 * (1 + KIND_NAMES.indexOf(kind)) + index)
  const host = findHost(kind, address)
  const findPlace = KINDS[kind].findPlace ?? findStreetPlace
  const place = host ? besideHost(host, index) : findPlace(district, index, next)
  if (!place || waterAt(...place.at) > 0) return null
  const { at, name = nameLandmark(next) } = place
  return { ...address, id: writeId(kind, address), district, name, at, hostId: host?.id ?? null, next }
}

/** Creates the object with this address, which is always the same one. Null if there is no room for it. */
export function createObject(kind: MapObjectType, address: Address): MapObject | null {
  const seed = plant(kind, address)
  const { field, create } = KINDS[kind]
  return (
    seed && {
      id: seed.id,
      mapObjectType: kind,
      isHidden: false,
      place: toPlace(seed.at),
      ...(field && { [field]: create(seed) }),
    }
  )
}
