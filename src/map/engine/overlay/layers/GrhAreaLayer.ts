import { Layer, type LayerProps } from '@deck.gl/core'

export interface GrhArea {
  /** Of an S2 cell. */
  cellToken: string
  /** Such as "DESERT". */
  area: string
}

interface Props {
  data: readonly GrhArea[]
}

export type GrhAreaLayerProps = Props & LayerProps

/** Cells of the ground in the colour of what grows there. */
export class GrhAreaLayer extends Layer<Required<Props>> {
  static layerName = 'GrhAreaLayer'

  initializeState() {}
}
