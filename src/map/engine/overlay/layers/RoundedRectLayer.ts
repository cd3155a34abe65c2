import { type Accessor, type DefaultProps, type LayerProps, project32, UNIT } from '@deck.gl/core'
import type { RenderPass } from '@luma.gl/core'
import { QuadLayer, type QuadProps } from './QuadLayer'
import {
  ROUNDED_RECT_FRAGMENT_SHADER,
  ROUNDED_RECT_UNIFORMS,
  ROUNDED_RECT_VERTEX_SHADER,
} from './roundedRectShaders'

interface Props<Datum> {
  /** Draws only the border. */
  border?: boolean
  /** Width and height. */
  getDims?: Accessor<Datum, Readonly<[number, number]>>
  getBorderRadius?: Accessor<Datum, number>
  getBorderWidth?: Accessor<Datum, number>
}

export type RoundedRectLayerProps<Datum = unknown> = Props<Datum> & QuadProps<Datum> & LayerProps

/** Values that can change in every frame, since that costs next to nothing. The default of each is 1. */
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

  /** A layer that replaces this one starts with the defaults again. Call `setNeedsRedraw()` to show the change. */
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
