import { addArea } from './addArea'
import { addHouse } from './addHouse'
import { addLine } from './addLine'
import type { GroundKind, NameKind } from './GROUND_KINDS'
import { MeshWriter } from './MeshWriter'
import { type GroundName, readGround } from './readGround'
import { TILE_LAYERS, type TileGeometry, type TileLabelItem, type TileLayerName } from './TileGeometry'
import { DEFAULT_TILE_STYLE, type TileStyle } from './TileStyle'

type AreaLayer = Exclude<TileLayerName, 'land' | 'road' | 'transit' | 'building'>
type Line = [
  layer: 'road' | 'transit' | 'water',
  width: 'roadXL' | 'roadL' | 'roadM' | 'roadS' | 'transit' | 'water',
]

/** The layer of each area, and of each line also its width. */
const LAYERS: Record<Exclude<GroundKind, NameKind | 'house'>, AreaLayer | Line> = {
  park: 'park',
  parking: 'parking',
  sand: 'sand',
  water: 'water',
  roadXL: ['road', 'roadXL'],
  roadL: ['road', 'roadL'],
  roadM: ['road', 'roadM'],
  roadS: ['road', 'roadS'],
  transit: ['transit', 'transit'],
  stream: ['water', 'water'],
}

const WHOLE_TILE = Float64Array.of(0, 0, 0, 1, 1, 1, 1, 0)

/** Roads are written so that nobody has to read them upside down. */
function createLabel({ name, priority, paths: [path] }: GroundName, height: number): TileLabelItem {
  const [x = 0, y = 0, endX = x, endY = y] = path!
  const isWestward = endX < x
  const orientation = isWestward ? Math.atan2(y - endY, x - endX) : Math.atan2(endY - y, endX - x)
  return { name, priority, position: [(x + endX) / 2, (y + endY) / 2, height], orientation }
}

/** Turns the bytes of a tile into triangles. */
export function buildGeometry(bytes: Uint8Array, style: Partial<TileStyle>): TileGeometry {
  const look = { ...DEFAULT_TILE_STYLE, ...style }
  const { widthMeters, things } = readGround(bytes)
  const meshes = new Map(TILE_LAYERS.map((layer) => [layer, new MeshWriter()]))
  const labels: Record<GroundName['kind'], TileLabelItem[]> = { placeName: [], roadName: [] }
  addArea(meshes.get('land')!, [WHOLE_TILE], 0)
  for (const thing of things) {
    if ('name' in thing) {
      if (look.labelEnabled) labels[thing.kind].push(createLabel(thing, look.labelBase))
      continue
    }
    const { kind, floors, paths } = thing
    if (kind === 'house') {
      const height = (floors * look.buildingMeters) / widthMeters
      addHouse(meshes.get('building')!, paths[0]!, look.buildingBase, height)
      continue
    }
    const drawn = LAYERS[kind]
    if (typeof drawn === 'string') addArea(meshes.get(drawn)!, paths, look[`${drawn}Base`])
    else {
      const [layer, width] = drawn
      const size = Math.max(look[`${width}Meters`] / widthMeters, look[`${width}Min`])
      for (const path of paths) addLine(meshes.get(layer)!, path, size, look[`${layer}Base`])
    }
  }
  const layers = Object.fromEntries([...meshes].map(([layer, mesh]) => [layer, mesh.finish()]))
  return {
    layers: layers as TileGeometry['layers'],
    placeLabels: labels.placeName,
    roadLabels: labels.roadName,
  }
}
