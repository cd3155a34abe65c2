import { Group, type Mesh } from 'three'
import { TILE_LAYERS, type TileLayerName } from '@/glenmora-maps/tile-worker/TileGeometry'
import type { TileLabels } from '../labels/TileLabels'
import type { HeldTiles } from '../tiles/holdTiles'
import type { BuiltTile } from '../tiles/TileGeometryCache'
import {
  latLngToTileXY,
  metersPerTile,
  type TileCoord,
  tileCover,
  type View,
  type ViewReach,
} from '../tiles/tileMath'
import { createTileLayerMesh } from './createTileLayerMesh'
import type { LayerMaterials } from './materials'

interface Shown {
  tile: TileCoord
  group: Group
  /** Where its geometry is from. */
  source: HeldTiles
}

const getKey = ({ id, copy }: TileCoord) => `${id}/${copy}`

/**
 * How far former tiles lie below the new ones, which cover them where they have loaded. It is too little to be seen.
 */
const SUNK = 0.002

const coversSameGround = (one: TileCoord, other: TileCoord): boolean => {
  const [near, far] = one.zoom > other.zoom ? [one, other] : [other, one]
  const levels = near.zoom - far.zoom
  return near.column >> levels === far.column && near.row >> levels === far.row
}

/** The tiles around the middle of a view. In this group x goes east, y north and z up. */
export class GroundTiles extends Group {
  private readonly shown = new Map<string, Shown>()

  constructor(
    private source: HeldTiles,
    private materials: LayerMaterials,
    private readonly labels: TileLabels,
  ) {
    super()
    this.rotation.x = -Math.PI / 2
  }

  /** Tiles from the former source stay until the new ones are there. */
  setSource(source: HeldTiles): void {
    this.source = source
  }

  setMaterials(materials: LayerMaterials): void {
    this.materials = materials
    for (const { group } of this.shown.values()) this.paint(group)
  }

  private paint(group: Group): void {
    for (const mesh of group.children as Mesh[]) {
      const material = this.materials[mesh.name as TileLayerName]
      if (material === undefined) continue
      mesh.visible = material !== null
      if (material) mesh.material = material
    }
  }

  /** Where a new tile has yet to load, the former ones stay, so that zooming never leaves a hole. */
  show(view: View, reach: ViewReach): void {
    const former = new Map(this.shown)
    const missing: TileCoord[] = []
    for (const tile of tileCover(view, reach)) {
      const shown = this.getShown(tile)
      if (shown) {
        former.delete(getKey(tile))
        shown.tile = tile
        this.place(shown, view, 0)
      } else missing.push(tile)
    }
    for (const shown of former.values()) {
      if (missing.some((tile) => coversSameGround(tile, shown.tile))) this.place(shown, view, -SUNK)
      else this.drop(shown)
    }
  }

  private place({ tile, group }: Shown, view: View, height: number): void {
    const middle = latLngToTileXY(view, tile.zoom)
    const size = metersPerTile(tile.zoom, view.lat) / view.radius
    group.position.set((tile.column - middle.x) * size, (middle.y - tile.row - 1) * size, height)
    group.scale.setScalar(size)
  }

  /** Undefined for a tile that has yet to load. */
  private getShown(tile: TileCoord): Shown | undefined {
    const shown = this.shown.get(getKey(tile))
    if (shown?.source === this.source) return shown
    const built = this.source.maybeTile(tile.id)
    if (!built) return shown
    if (shown) this.drop(shown)
    const group = this.build(tile, built)
    this.add(group)
    const next = { tile, group, source: this.source }
    this.shown.set(getKey(tile), next)
    return next
  }

  private build(tile: TileCoord, { geometry }: BuiltTile): Group {
    const group = new Group()
    group.name = tile.id
    if (!geometry) return group
    for (const name of TILE_LAYERS) {
      const layer = geometry.layers[name]
      if (layer.count) group.add(createTileLayerMesh(name, layer))
    }
    this.paint(group)
    for (const label of this.labels.create(tile, geometry)) group.add(label)
    return group
  }

  private drop({ tile, group }: Shown): void {
    for (const mesh of group.children as Mesh[]) mesh.geometry.dispose()
    this.remove(group)
    this.shown.delete(getKey(tile))
  }

  /** They come back with the next `show`. */
  dropAll(): void {
    for (const shown of this.shown.values()) this.drop(shown)
  }
}
