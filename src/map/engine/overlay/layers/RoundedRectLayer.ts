import {
  type Accessor,
  type Color,
  type DefaultProps,
  Layer,
  type LayerDataSource,
  type LayerProps,
  type Position,
  project32,
  UNIT,
  type Unit,
  type UpdateParameters,
} from '@deck.gl/core'
import type { RenderPass } from '@luma.gl/core'
import { Model } from '@luma.gl/engine'
import { QUAD } from './QUAD'
import {
  ROUNDED_RECT_FRAGMENT_SHADER,
  ROUNDED_RECT_UNIFORMS,
  ROUNDED_RECT_VERTEX_SHADER,
} from './roundedRectShaders'

interface Props<Datum> {
  data: LayerDataSource<Datum>
  sizeScale?: number
  sizeUnits?: Unit
  /** Shapes face the screen. Otherwise they lie on the ground. */
  billboard?: boolean
  /** Only a ring is drawn. */
  border?: boolean
  getPosition?: Accessor<Datum, Position>
  /** Width and height. */
  getDims?: Accessor<Datum, Readonly<[number, number]>>
  getBorderRadius?: Accessor<Datum, number>
  getBorderWidth?: Accessor<Datum, number>
  getColor?: Accessor<Datum, Color>
  /** In degrees, counter-clockwise. */
  getAngle?: Accessor<Datum, number>
  /** To the right and down. */
  getPixelOffset?: Accessor<Datum, Readonly<[number, number]>>
  /** From -1 to 1. A shape with a higher one covers the others. */
  getDepth?: Accessor<Datum, number>
}

export type RoundedRectLayerProps<Datum = unknown> = Props<Datum> & LayerProps

/** What may change with each frame, since it costs next to nothing. Each is usually 1. */
export interface AnimatableProps {
  animatedSizeScale?: number
  animatedAlpha?: number
}

const BLACK = [0, 0, 0, 255] as const

/** Rounded rectangles at places, filled or as rings. */
export class RoundedRectLayer<Datum = unknown> extends Layer<Required<Props<Datum>>> {
  static layerName = 'RoundedRectLayer'
  static defaultProps: DefaultProps<RoundedRectLayerProps> = {
    sizeScale: { type: 'number', value: 1, min: 0 },
    sizeUnits: 'pixels',
    billboard: true,
    border: false,
    getPosition: { type: 'accessor', value: (datum) => (datum as { position: Position }).position },
    getDims: { type: 'accessor', value: [0, 0] },
    getBorderRadius: { type: 'accessor', value: 0 },
    getBorderWidth: { type: 'accessor', value: 1 },
    getColor: { type: 'accessor', value: BLACK },
    getAngle: { type: 'accessor', value: 0 },
    getPixelOffset: { type: 'accessor', value: [0, 0] },
    getDepth: { type: 'accessor', value: 0 },
  }

  declare state: { model?: Model }
  private animatable: AnimatableProps = {}

  /** Belongs to this very layer: one that replaces it begins anew. To be seen, it needs `setNeedsRedraw()`. */
  setAnimatableProps(props: AnimatableProps) {
    this.animatable = props
  }

  getShaders() {
    return super.getShaders({
      vs: ROUNDED_RECT_VERTEX_SHADER,
      fs: ROUNDED_RECT_FRAGMENT_SHADER,
      modules: [project32, ROUNDED_RECT_UNIFORMS],
    })
  }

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
      instanceDims: { size: 2, accessor: 'getDims', defaultValue: 0 },
      instanceBorderRadius: { size: 1, accessor: 'getBorderRadius', defaultValue: 0 },
      instanceBorderWidth: { size: 1, accessor: 'getBorderWidth', defaultValue: 0 },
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
      ...this.getShaders(),
      id: this.props.id,
      bufferLayout: attributes.getBufferLayouts(),
      geometry: QUAD,
      isInstanced: true,
    })
    attributes.invalidateAll()
  }

  draw({ renderPass }: { renderPass: RenderPass }) {
    const { sizeUnits, sizeScale, billboard, border } = this.props
    const { animatedSizeScale = 1, animatedAlpha = 1 } = this.animatable
    this.setShaderModuleProps({
      roundedRect: {
        sizeUnits: UNIT[sizeUnits],
        sizeScale,
        billboard: Number(billboard),
        border: Number(border),
        animatedSizeScale,
        animatedAlpha,
      },
    })
    this.state.model?.draw(renderPass)
  }
}
