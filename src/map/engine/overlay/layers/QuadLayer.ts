import {
  type Accessor,
  type Color,
  type DefaultProps,
  Layer,
  type LayerDataSource,
  type Position,
  type Unit,
  type UpdateParameters,
} from '@deck.gl/core'
import { Geometry, Model } from '@luma.gl/engine'

export interface QuadProps<Datum> {
  data: LayerDataSource<Datum>
  sizeScale?: number
  sizeUnits?: Unit
  /** If true, items face the screen. Otherwise they lie flat on the ground. */
  billboard?: boolean
  getPosition?: Accessor<Datum, Position>
  getColor?: Accessor<Datum, Color>
  /** In degrees, counter-clockwise. */
  getAngle?: Accessor<Datum, number>
  /** To the right and down. */
  getPixelOffset?: Accessor<Datum, Readonly<[number, number]>>
  /**
   * From -1 to 1. Items with a higher depth cover the others. Keep the data sorted by depth, or the soft edges of items
   * show the map instead of the item below.
   */
  getDepth?: Accessor<Datum, number>
}

export const BLACK = [0, 0, 0, 255] as const

const QUAD = new Geometry({
  topology: 'triangle-strip',
  attributes: { corners: { size: 2, value: new Float32Array([-1, -1, 1, -1, -1, 1, 1, 1]) } },
})

/** Base class for layers that draw each item on a flat rectangle. Its vertex shaders must include `PLACE_CORNER`. */
export abstract class QuadLayer<Datum, ExtraProps extends object> extends Layer<
  ExtraProps & Required<QuadProps<Datum>>
> {
  static layerName = 'QuadLayer'
  static defaultProps: DefaultProps<QuadProps<unknown>> = {
    sizeScale: { type: 'number', value: 1, min: 0 },
    sizeUnits: 'pixels',
    billboard: true,
    getPosition: { type: 'accessor', value: (datum) => (datum as { position: Position }).position },
    getColor: { type: 'accessor', value: BLACK },
    getAngle: { type: 'accessor', value: 0 },
    getPixelOffset: { type: 'accessor', value: [0, 0] },
    getDepth: { type: 'accessor', value: 0 },
  }

  declare state: { model?: Model }

  initializeState() {
    this.getAttributeManager()!.addInstanced({
      instancePositions: {
        size: 3,
        type: 'float64',
        fp64: this.use64bitPositions(),
        transition: true,
        accessor: 'getPosition',
      },
      instanceColors: {
        size: 4,
        type: 'unorm8',
        transition: true,
        accessor: 'getColor',
        defaultValue: BLACK,
      },
      instanceAngles: { size: 1, transition: true, accessor: 'getAngle' },
      instancePixelOffset: { size: 2, transition: true, accessor: 'getPixelOffset' },
      instanceDepth: { size: 1, accessor: 'getDepth', defaultValue: 0 },
    })
  }

  updateState(params: UpdateParameters<this>) {
    super.updateState(params)
    if (!params.changeFlags.extensionsChanged) return
    const attributes = this.getAttributeManager()!
    this.state.model?.destroy()
    this.state.model = new Model(this.context.device, {
      ...this.getShaders({}),
      id: this.props.id,
      bufferLayout: attributes.getBufferLayouts(),
      geometry: QUAD,
      isInstanced: true,
    })
    attributes.invalidateAll()
  }
}
