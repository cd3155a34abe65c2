import type { Accessor, Color, LayerDataSource, LayerProps, Position, Unit } from '@deck.gl/core'
import { ScatterplotLayer } from '@deck.gl/layers'

interface Props<Datum> {
  data: LayerDataSource<Datum>
  sizeScale?: number
  sizeUnits?: Unit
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

/** Rounded rectangles at places, filled or as rings. */
export class RoundedRectLayer<Datum = unknown> extends ScatterplotLayer<Datum, Required<Props<Datum>>> {
  static layerName = 'RoundedRectLayer'

  setAnimatableProps(_props: AnimatableProps) {}
}
