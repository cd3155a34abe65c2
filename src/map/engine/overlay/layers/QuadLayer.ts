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
  /** Things face the screen. Otherwise they lie on the ground. */
  billboard?: boolean
  getPosition?: Accessor<Datum, Position>
  getColor?: Accessor<Datum, Color>
  /** In degrees, counter-clockwise. */
  getAngle?: Accessor<Datum, number>
  /** To the right and down. */
  getPixelOffset?: Accessor<Datum, Readonly<[number, number]>>
  /**
   * From -1 to 1. A thing with a higher one covers the others. The soft edge between two is clean where the data stand in
   * the order of their depth.
   */
  getDepth?: Accessor<Datum, number>
}

export const BLACK = [0, 0, 0, 255] as const

const QUAD = new Geometry({
  topology: 'triangle-strip',
  attributes: { corners: { size: 2, value: new Float32Array([-1, -1, 1, -1, -1, 1, 1, 1]) } },
})

/** Flat things at places, each on a quad of its own. A vertex shader of theirs begins with `PLACE_CORNER`. */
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
