import type { TileStyle } from '@/glenmora-maps/tile-worker/TileStyle'
import { TileBundles } from './TileBundles'
import { type BuiltTile, TileGeometryCache } from './TileGeometryCache'
import { TileWorkerPool } from './TileWorkerPool'

interface Shared {
  tiles: TileGeometryCache
  listeners: Set<() => void>
}

/** What all maps on the page share. */
interface PageTiles {
  workers: TileWorkerPool
  bundles: TileBundles
  /** The tiles in each style that a map has at the moment. */
  styles: Map<string, Shared>
}

let page: PageTiles | undefined

function startPage(): PageTiles {
  const workers = new TileWorkerPool()
  return { workers, bundles: new TileBundles(workers), styles: new Map() }
}

function share({ bundles, workers }: PageTiles, style: Partial<TileStyle>): Shared {
  const listeners = new Set<() => void>()
  const tiles = new TileGeometryCache(bundles, workers, style, () => {
    for (const listener of listeners) listener()
  })
  return { tiles, listeners }
}

export interface HeldTiles {
  maybeTile(id: string): BuiltTile | undefined
  release(): void
}

/**
 * Gives a map its tiles. `onChange` is called when more of them have loaded. The workers end with the page's last map.
 */
export function holdTiles(style: Partial<TileStyle>, onChange: () => void): HeldTiles {
  page ??= startPage()
  const { styles, workers } = page
  const name = JSON.stringify(style)
  const shared = styles.get(name) ?? share(page, style)
  styles.set(name, shared)
  shared.listeners.add(onChange)
  return {
    maybeTile: (id) => shared.tiles.maybeTile(id),
    release() {
      shared.listeners.delete(onChange)
      if (!shared.listeners.size) styles.delete(name)
      if (styles.size) return
      workers.end()
      page = undefined
    },
  }
}
