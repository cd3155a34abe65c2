import { sumBy } from 'es-toolkit'
import { nextNetworkRecovery } from '@/core/http/networkRecoveries'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import type { TileGeometry } from '@/glenmora-maps/tile-worker/TileGeometry'
import type { TileStyle } from '@/glenmora-maps/tile-worker/TileStyle'
import { FifoCache } from './FifoCache'
import type { TileBundles } from './TileBundles'
import type { TileWorkerPool } from './TileWorkerPool'

/** Phones close pages that need much more. */
const MAX_BYTES = 64e6

/**
 * A tile that has failed is not asked for again before this time, unless the network returns. Each further pause is
 * twice as long.
 */
const PAUSE_MS = 5 * TimeMs.SECOND
const LONGEST_PAUSE_MS = 30 * TimeMs.SECOND

export interface BuiltTile {
  /** Null where there is no ground. */
  geometry: TileGeometry | null
  byteLength: number
}

const measure = (geometry: TileGeometry): number =>
  sumBy(Object.values(geometry.layers), ({ buffer, index }) => buffer.byteLength + index.byteLength)

/** Builds each tile in one style, and only once while it is remembered. */
export class TileGeometryCache {
  private readonly tiles = new FifoCache<BuiltTile>(MAX_BYTES)
  private readonly pending = new Set<string>()
  /** How often each tile has failed in a row. */
  private readonly failures = new Map<string, number>()
  /** Why tiles haven't loaded. Each reason is only logged once, however often tiles are asked for again. */
  private readonly reasons = new Set<string>()

  constructor(
    private readonly bundles: TileBundles,
    private readonly workers: TileWorkerPool,
    private readonly style: Partial<TileStyle>,
    /** Called when a tile has loaded, or may be asked for again. */
    private readonly onChange: () => void,
  ) {}

  /** Undefined for a tile that has yet to load. */
  maybeTile(id: string): BuiltTile | undefined {
    const tile = this.tiles.get(id)
    if (!tile && !this.pending.has(id)) this.load(id)
    return tile
  }

  private async load(id: string): Promise<void> {
    this.pending.add(id)
    const finish = () => {
      this.pending.delete(id)
      this.onChange()
    }
    try {
      const geometry = await this.build(id)
      this.tiles.set(id, { geometry, byteLength: geometry ? measure(geometry) : 0 })
      this.failures.delete(id)
      finish()
    } catch (error) {
      const reason = String(error)
      if (!this.reasons.has(reason)) console.warn('Some ground did not load, and is requested again:', reason)
      this.reasons.add(reason)
      const failures = this.failures.get(id) ?? 0
      this.failures.set(id, failures + 1)
      const pause = delay(Math.min(PAUSE_MS * 2 ** failures, LONGEST_PAUSE_MS))
      await Promise.race([pause, nextNetworkRecovery()])
      finish()
    }
  }

  private async build(id: string): Promise<TileGeometry | null> {
    const bytes = await this.bundles.getTile(id)
    // A copy, since the bundle's tiles are needed again for other styles.
    return bytes ? this.workers.ask('build-geometry', { data: bytes.slice(), style: this.style }) : null
  }
}
