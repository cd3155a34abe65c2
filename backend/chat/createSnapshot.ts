import { mapValues, pick } from 'es-toolkit'
import type { MapObject } from '../map/objects/MapObject'

/** The records of the things that look the same when they are shared, whatever becomes of them. */
const KINDS = ['mrlGym', 'mrlRoute', 'mrlPowerspot', 'mrlNimbraSocial']
const FIELDS = ['name', 'raid', 'activeTime', 'inactiveTime', 'maxBattle']

/** Some of their values change with time. The addresses of pictures depend on the reader, and nobody needs them. */
const readNow = (name: string, value: unknown) => {
  if (name.endsWith('ImageUrl')) return undefined
  return typeof value === 'function' ? value() : value
}

/** How something on the map is at this moment, as a message keeps it. */
export function createSnapshot(object: MapObject): Record<string, unknown> {
  const { id, mapObjectType, place } = object
  const location = { latitude: place.lat, longitude: place.lng }
  const records = mapValues(pick(object, KINDS), (record) => ({ ...pick(Object(record), FIELDS), location }))
  return JSON.parse(JSON.stringify({ id, mapObjectType, ...records }, readNow))
}
