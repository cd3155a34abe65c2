import { TimeMs } from '@/core/time/TimeMs'
import { getMapLibraryConfig } from './mapLibraryConfig'

/** A service that hasn't answered by then isn't going to. */
export const ANSWER_TIMEOUT_MS = 30 * TimeMs.SECOND

/** Settings younger than this can't be outdated. */
const FRESH_MS = 10 * TimeMs.MINUTE

/** A part of the world, with the key that opens its bundles. */
export interface MapArea {
  /** The version of its data. */
  epoch: number
  /** The name of its provider. */
  map_provider: string
  bounding_rect: { north: number; south: number; east: number; west: number }[]
  tile_encryption_key: string
}

export interface MapTileProvider {
  name: string
  base_url: string
  /** The rest of an address, with "%04d" for the epoch and "%s" for the signature. */
  query_format: string
  min_tile_level?: number
  max_tile_level: number
}

/** What the tile service says before the first bundle is loaded. */
export interface MapSettings {
  map_area: MapArea[]
  map_provider: MapTileProvider[]
}

const isValid = (settings?: Partial<MapSettings>): settings is MapSettings =>
  Array.isArray(settings?.map_provider) &&
  Array.isArray(settings.map_area) &&
  settings.map_area.every((area) => Array.isArray(area?.bounding_rect))

async function requestSettings(): Promise<MapSettings> {
  const { url, getAuth, payload } = getMapLibraryConfig().serverOptions
  const response = await fetch(url, {
    method: 'POST',
    headers: {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      Authorization: await getAuth(),
    },
    body: payload,
    signal: AbortSignal.timeout(ANSWER_TIMEOUT_MS),
  })
  if (!response.ok) throw new Error(`The tile service has answered ${response.status}`)
  const settings = (await response.json())?.map_composition_root
  if (!isValid(settings)) throw new Error('Invalid Map Setting format')
  return settings
}

let settings: Promise<MapSettings> | undefined
let askedAt = 0

/** Asks only once for the whole page. After a failure, the next call asks again. */
export function fetchMapSettings(): Promise<MapSettings> {
  if (settings) return settings
  askedAt = Date.now()
  settings = requestSettings().catch((error) => {
    settings = undefined
    throw error
  })
  return settings
}

/**
 * Epochs and keys change while a page stays open. Call this when a bundle can't be loaded, so that `fetchMapSettings`
 * may ask again.
 */
export function forgetOldMapSettings(): void {
  if (Date.now() - askedAt > FRESH_MS) settings = undefined
}
