import type { ErrorEvent, Map as MapLibreMap } from 'maplibre-gl'

type Tile = NonNullable<Parameters<MapLibreMap['refreshTiles']>[1]>[number]

/** MapLibre's types leave these fields out. Errors that aren't about a tile lack them. */
interface TileError extends ErrorEvent {
  sourceId?: string
  tile?: { tileID: { canonical: Tile } }
}

/**
 * MapLibre only asks once for each tile in view, even if that fails because there is no network. The returned function
 * asks again for all that have failed.
 */
export function collectMissingTiles(map: MapLibreMap): () => void {
  let missing: [sourceId: string, tile: Tile][] = []
  map.on('error', ({ error, sourceId, tile }: TileError) => {
    if (sourceId && tile) missing.push([sourceId, tile.tileID.canonical])
    else if (!('status' in error)) console.error(error)
  })
  return () => {
    const tiles = missing
    missing = []
    for (const [sourceId, tile] of tiles) map.refreshTiles(sourceId, [tile])
  }
}
