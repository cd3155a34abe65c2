import { type Accessor, type DefaultProps, type LayerProps, project32, UNIT } from '@deck.gl/core'
import type { RenderPass } from '@luma.gl/core'
import { QuadLayer, type QuadProps } from './QuadLayer'
import {
  ROUNDED_RECT_FRAGMENT_SHADER,
  ROUNDED_RECT_UNIFORMS,
  ROUNDED_RECT_VERTEX_SHADER,
} from './roundedRectShaders'

interface Props<Datum> {
  /** Only a ring is drawn. */
  border?: boolean
  /** Width and height. */
  getDims?: Accessor<Datum, Readonly<[number, number]>>
  getBorderRadius?: Accessor<Datum, number>
  getBorderWidth?: Accessor<Datum, number>
}

export type RoundedRectLayerProps<Datum = unknown> = Props<Datum> & QuadProps<Datum> & LayerProps

/** What may change with each frame, since it costs next to nothing. Each is usually 1. */
export interface AnimatableProps {
  animatedSizeScale?: number
  animatedAlpha?: number
}

/** Rounded rectangles at places, filled or as rings. */
export class RoundedRectLayer<Datum = unknown> extends QuadLayer<Datum, Required<Props<Datum>>> {
  static layerName = 'RoundedRectLayer'
  static defaultProps: DefaultProps<RoundedRectLayerProps> = {
    border: false,
    getDims: { type: 'accessor', value: [0, 0] },
    getBorderRadius: { type: 'accessor', value: 0 },
    getBorderWidth: { type: 'accessor', value: 1 },
  }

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
    super.initializeState()
    this.getAttributeManager()!.addInstanced({
      instanceDims: { size: 2, accessor: 'getDims', defaultValue: 0 },
      instanceBorderRadius: { size: 1, accessor: 'getBorderRadius', defaultValue: 0 },
      instanceBorderWidth: { size: 1, accessor: 'getBorderWidth', defaultValue: 0 },
    })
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
