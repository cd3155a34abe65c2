import { sumBy } from 'es-toolkit'
import { FifoCache } from './FifoCache'
import { bundleIdForTile, fetchTileBundle } from './fetchTileBundle'
import type { TileWorkerPool } from './TileWorkerPool'

const MOST_BYTES = 8e6

interface Bundle {
  /** The bytes of its tiles, by their ids. */
  tiles: Record<string, Uint8Array>
  byteLength: number
}

/** Loads and opens each bundle once, as long as it is remembered. */
export class TileBundles {
  private readonly bundles = new FifoCache<Bundle>(MOST_BYTES)
  private readonly coming = new Map<string, Promise<Bundle>>()

  constructor(private readonly workers: TileWorkerPool) {}

  /** Undefined where there is no ground. */
  async getTile(id: string): Promise<Uint8Array | undefined> {
    const { tiles } = await this.getBundle(bundleIdForTile(id))
    return tiles[id]
  }

  private async getBundle(id: string): Promise<Bundle> {
    const known = this.bundles.get(id) ?? this.coming.get(id)
    if (known) return known
    const coming = this.load(id).finally(() => this.coming.delete(id))
    this.coming.set(id, coming)
    return coming
  }

  private async load(id: string): Promise<Bundle> {
    const sealed = await fetchTileBundle(id)
    const tiles = sealed ? await this.workers.ask('decode-bundle', sealed) : {}
    const bundle = { tiles, byteLength: sumBy(Object.values(tiles), ({ byteLength }) => byteLength) }
    this.bundles.set(id, bundle)
    return bundle
  }
}
