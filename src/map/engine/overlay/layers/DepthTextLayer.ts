import type { Accessor } from '@deck.gl/core'
import { TextLayer, type TextLayerProps } from '@deck.gl/layers'

interface Props<Datum> {
  /** From -1 to 1, as that of the icons around. */
  getDepth?: Accessor<Datum, number>
}

export type DepthTextLayerProps<Datum = unknown> = Props<Datum> & TextLayerProps<Datum>

/** Texts that stack with the icons around them. */
export class DepthTextLayer<Datum = unknown> extends TextLayer<Datum, Required<Props<Datum>>> {
  static layerName = 'DepthTextLayer'
}
