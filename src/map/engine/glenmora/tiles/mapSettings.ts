import { getMapLibraryConfig } from './mapLibraryConfig'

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

/** What the tile service says before the first bundle. */
export interface MapSettings {
  map_area: MapArea[]
  map_provider: MapTileProvider[]
}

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
  })
  if (!response.ok) throw new Error(`The tile service has answered ${response.status}`)
  const settings = (await response.json()).map_composition_root
  if (!settings?.map_area || !settings.map_provider) throw new Error('Invalid Map Setting format')
  return settings
}

let settings: Promise<MapSettings> | undefined

/** Asks once for the whole page. After a failure, the next call asks again. */
export function fetchMapSettings(): Promise<MapSettings> {
  settings ??= requestSettings().catch((error) => {
    settings = undefined
    throw error
  })
  return settings
}
