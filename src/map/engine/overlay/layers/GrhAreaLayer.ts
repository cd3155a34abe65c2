import { type Attribute, Layer, project32, type UpdateParameters } from '@deck.gl/core'
import type { RenderPass } from '@luma.gl/core'
import { Model } from '@luma.gl/engine'
import { getCellCorners } from './getCellCorners'
import { GRH_AREA_FRAGMENT_SHADER, GRH_AREA_VERTEX_SHADER } from './grhAreaShaders'

export interface GrhArea {
  /** The token of an S2 cell. */
  cellToken: string
  /** Such as "DESERT". Kinds that are not in `COLORS` are not drawn. */
  area: string
}

interface Props {
  data: readonly GrhArea[]
}

interface Mesh {
  positions: Float64Array
  colors: Uint8ClampedArray
  indices: Uint32Array
}

const COLORS: Partial<Record<string, readonly number[]>> = {
  DESERT: [255, 255, 0, 51],
  SWAMP: [255, 0, 255, 51],
  FOREST: [0, 255, 0, 51],
}

/** Each cell is two triangles between its four corners. */
function createMesh(areas: readonly GrhArea[]): Mesh {
  const cells = areas.flatMap(({ cellToken, area }) => {
    const color = COLORS[area]
    const corners = color ? getCellCorners(cellToken) : []
    return color && corners.length ? [{ color, corners }] : []
  })
  return {
    positions: Float64Array.from(
      cells.flatMap(({ corners }) => corners.flatMap(([lng, lat]) => [lng, lat, 0])),
    ),
    colors: Uint8ClampedArray.from(cells.flatMap(({ color, corners }) => corners.flatMap(() => color))),
    indices: Uint32Array.from(cells.flatMap((_, n) => [0, 2, 1, 0, 3, 2].map((corner) => 4 * n + corner))),
  }
}

/** Colours S2 cells of the ground by their habitat. The colours fade out when the map is zoomed far out. */
export class GrhAreaLayer extends Layer<Required<Props>> {
  static layerName = 'GrhAreaLayer'

  declare state: { model?: Model; mesh: Mesh }

  getShaders() {
    return super.getShaders({
      vs: GRH_AREA_VERTEX_SHADER,
      fs: GRH_AREA_FRAGMENT_SHADER,
      modules: [project32],
    })
  }

  initializeState() {
    this.state = { mesh: createMesh([]) }
    const fill = (part: keyof Mesh) => ({
      noAlloc: true,
      update: (attribute: Attribute) => {
        attribute.value = this.state.mesh[part]
      },
    })
    const attributes = this.getAttributeManager()!
    attributes.add({
      indices: { size: 1, isIndexed: true, ...fill('indices') },
      positions: { size: 3, type: 'float64', fp64: this.use64bitPositions(), ...fill('positions') },
      colors: { size: 4, type: 'unorm8', ...fill('colors') },
    })
    this.state.model = new Model(this.context.device, {
      ...this.getShaders(),
      id: this.props.id,
      topology: 'triangle-list',
      bufferLayout: attributes.getBufferLayouts(),
    })
  }

  updateState(params: UpdateParameters<this>) {
    super.updateState(params)
    const { data } = params.props
    if (data === params.oldProps.data) return
    this.state.mesh = createMesh(data)
    this.state.model!.setVertexCount(this.state.mesh.indices.length)
    this.getAttributeManager()!.invalidateAll()
  }

  draw({ renderPass }: { renderPass: RenderPass }) {
    if (this.state.mesh.indices.length) this.state.model!.draw(renderPass)
  }
}
