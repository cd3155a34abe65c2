import { addArea } from './addArea'
import { addHouse } from './addHouse'
import { addLine } from './addLine'
import type { GroundKind } from './GROUND_KINDS'
import { MeshWriter } from './MeshWriter'
import { type GroundName, readGround } from './readGround'
import { TILE_LAYERS, type TileGeometry, type TileLabelItem, type TileLayerName } from './TileGeometry'
import { DEFAULT_TILE_STYLE, type TileStyle } from './TileStyle'

const AREAS: Partial<Record<GroundKind, Exclude<TileLayerName, 'land'>>> = {
  park: 'park',
  parking: 'parking',
  sand: 'sand',
  water: 'water',
}

type Width = 'roadXL' | 'roadL' | 'roadM' | 'roadS' | 'transit' | 'water'

const LINES: Partial<Record<GroundKind, [layer: 'road' | 'transit' | 'water', width: Width]>> = {
  roadXL: ['road', 'roadXL'],
  roadL: ['road', 'roadL'],
  roadM: ['road', 'roadM'],
  roadS: ['road', 'roadS'],
  transit: ['transit', 'transit'],
  stream: ['water', 'water'],
}

const WHOLE_TILE = Float64Array.of(0, 0, 0, 1, 1, 1, 1, 0)

/** Roads are written so that nobody has to read them upside down. */
function placeName({ name, priority, paths: [path] }: GroundName, height: number): TileLabelItem {
  const [x, y, endX = x, endY = y] = path! as unknown as [number, number, number?, number?]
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
      if (look.labelEnabled) labels[thing.kind].push(placeName(thing, look.labelBase))
      continue
    }
    const { kind, floors, paths } = thing
    const area = AREAS[kind]
    const line = LINES[kind]
    if (area) addArea(meshes.get(area)!, paths, look[`${area}Base`])
    else if (line) {
      const [layer, width] = line
      const size = Math.max(look[`${width}Meters`] / widthMeters, look[`${width}Min`])
      for (const path of paths) addLine(meshes.get(layer)!, path, size, look[`${layer}Base`])
    } else {
      const height = (floors * look.buildingMeters) / widthMeters
      addHouse(meshes.get('building')!, paths[0]!, look.buildingBase, height)
    }
  }
  const layers = Object.fromEntries([...meshes].map(([layer, mesh]) => [layer, mesh.finish()]))
  return {
    layers: layers as TileGeometry['layers'],
    placeLabels: labels.placeName,
    roadLabels: labels.roadName,
  }
}
