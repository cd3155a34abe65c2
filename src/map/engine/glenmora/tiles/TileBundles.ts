import { sumBy } from 'es-toolkit'
import { FifoCache } from './FifoCache'
import { bundleIdForTile, fetchTileBundle, type SealedBundle } from './fetchTileBundle'
import { forgetOldMapSettings } from './mapSettings'
import type { TileWorkerPool } from './TileWorkerPool'

const MAX_BYTES = 8e6

interface Bundle {
  /** The bytes of its tiles, by their ids. */
  tiles: Record<string, Uint8Array>
  byteLength: number
}

/** Loads and opens each bundle only once while it is remembered. */
export class TileBundles {
  private readonly bundles = new FifoCache<Bundle>(MAX_BYTES)
  private readonly pending = new Map<string, Promise<Bundle>>()
  /** Bundles that couldn't be opened. The browser may have a damaged copy in its cache. */
  private readonly damaged = new Set<string>()

  constructor(private readonly workers: TileWorkerPool) {}

  /** Undefined where there is no ground. */
  async getTile(id: string): Promise<Uint8Array | undefined> {
    const { tiles } = await this.getBundle(bundleIdForTile(id))
    return tiles[id]
  }

  private async getBundle(id: string): Promise<Bundle> {
    const known = this.bundles.get(id) ?? this.pending.get(id)
    if (known) return known
    const pending = this.load(id).finally(() => this.pending.delete(id))
    this.pending.set(id, pending)
    return pending
  }

  private async load(id: string): Promise<Bundle> {
    const sealed = await fetchTileBundle(id, this.damaged.has(id) ? 'reload' : 'default')
    const tiles = sealed ? await this.open(id, sealed) : {}
    const bundle = { tiles, byteLength: sumBy(Object.values(tiles), ({ byteLength }) => byteLength) }
    this.bundles.set(id, bundle)
    return bundle
  }

  private async open(id: string, sealed: SealedBundle): Promise<Bundle['tiles']> {
    try {
      const tiles = await this.workers.ask('decode-bundle', sealed)
      this.damaged.delete(id)
      return tiles
    } catch (error) {
      this.damaged.add(id)
      forgetOldMapSettings()
      throw error
    }
  }
}
