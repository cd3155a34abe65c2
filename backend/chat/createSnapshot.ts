import { mapValues, pick } from 'es-toolkit'
import type { MapObject } from '../map/objects/MapObject'

/** The records of things that look the same in a message, whatever becomes of them on the map. */
const KINDS = ['mrlGym', 'mrlRoute', 'mrlPowerspot', 'mrlNimbraSocial']
const FIELDS = ['name', 'raid', 'activeTime', 'inactiveTime', 'maxBattle']

/** Some of their values change with time. The addresses of pictures depend on the reader, and aren't needed. */
const readNow = (name: string, value: unknown) => {
  if (name.endsWith('ImageUrl')) return undefined
  return typeof value === 'function' ? value() : value
}

/** Describes something on the map as it is at this moment, for a message to keep. */
export function createSnapshot(object: MapObject): Record<string, unknown> {
  const { id, mapObjectType, place } = object
  const location = { latitude: place.lat, longitude: place.lng }
  const records = mapValues(pick(object, KINDS), (record) => ({ ...pick(Object(record), FIELDS), location }))
  return JSON.parse(JSON.stringify({ id, mapObjectType, ...records }, readNow))
}
