import {
  ANSWER_TIMEOUT_MS,
  fetchMapSettings,
  forgetOldMapSettings,
  type MapArea,
  type MapSettings,
  type MapTileProvider,
} from './mapSettings'
import { tileXYToLatLng } from './tileMath'

type Place = [column: number, row: number, zoom: number]

/** How many zoom levels nearer the tiles are than their bundle. */
const LEVELS_INSIDE = 2

const parseTileId = (id: string) => id.split('-').map(Number) as Place

/** A bundle holds the four by four tiles in the area of a larger tile, whose id it has. */
export function bundleIdForTile(tileId: string): string {
  const [column, row, zoom] = parseTileId(tileId)
  const levels = Math.min(zoom, LEVELS_INSIDE)
  return `${column >> levels}-${row >> levels}-${zoom - levels}`
}

/** The first area that has the bundle, and its provider. */
export function findMapAreaForBundle(
  bundleId: string,
  { map_area, map_provider }: MapSettings,
): { area: MapArea; provider: MapTileProvider } | undefined {
  const [column, row, zoom] = parseTileId(bundleId)
  const { lat: north, lng: west } = tileXYToLatLng({ x: column, y: row }, zoom)
  const { lat: south, lng: east } = tileXYToLatLng({ x: column + 1, y: row + 1 }, zoom)
  for (const area of map_area) {
    const provider = map_provider.find(({ name }) => name === area.map_provider)
    const isInArea = area.bounding_rect.some(
      (rect) => north >= rect.south && south <= rect.north && east >= rect.west && west <= rect.east,
    )
    if (provider && isInArea && zoom >= (provider.min_tile_level ?? 0) && zoom <= provider.max_tile_level)
      return { area, provider }
  }
}

async function signTileBundleUrl(bundleId: string, { epoch }: MapArea): Promise<string> {
  const [column, row, zoom] = parseTileId(bundleId)
  // Built in, so that it is available on other sites, too.
  const signingKey = import.meta.env.QUILLMAR_APP_MAPTILE_SIGNING_KEY
  const text = [signingKey, epoch, zoom, column, row, zoom + LEVELS_INSIDE].join('/')
  const digest = await crypto.subtle.digest('SHA-1', new TextEncoder().encode(text))
  const signature = btoa(String.fromCharCode(...new Uint8Array(digest)))
  return encodeURIComponent(signature.replaceAll('/', '-'))
}

/** File stores also answer "forbidden" for a file that they don't have. */
const MISSING = [403, 404]

export interface SealedBundle {
  data: Uint8Array<ArrayBuffer>
  /** Decrypts it. */
  key: string
}

/** Resolves to null where the service has no ground. With the cache "reload", the browser ignores its own copy. */
export async function fetchTileBundle(
  bundleId: string,
  cache: RequestCache = 'default',
): Promise<SealedBundle | null> {
  const settings = await fetchMapSettings()
  const found = findMapAreaForBundle(bundleId, settings)
  if (!found) return null
  const { area, provider } = found
  const signature = await signTileBundleUrl(bundleId, area)
  const path = provider.query_format
    .replace('%04d', String(area.epoch).padStart(4, '0'))
    .replace('%s', signature)
  const signal = AbortSignal.timeout(ANSWER_TIMEOUT_MS)
  const response = await fetch(provider.base_url + path, { cache, signal })
  if (response.ok)
    return { data: new Uint8Array(await response.arrayBuffer()), key: area.tile_encryption_key }
  forgetOldMapSettings()
  if ((await fetchMapSettings()) !== settings) return fetchTileBundle(bundleId, cache)
  if (MISSING.includes(response.status)) return null
  throw new Error(`The tile service has answered ${response.status}`)
}
