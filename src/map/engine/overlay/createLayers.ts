import type { Layer } from '@deck.gl/core'
import { createBorderLayer } from './createBorderLayer'
import { createClusterLayer } from './createClusterLayer'
import type { OverlayContent } from './DeckOverlay'

/** Later ones lie above. */
export const createLayers = ({ border, dots, selectedMapObjectId }: OverlayContent): Layer[] => [
  createBorderLayer(border),
  createClusterLayer(dots, selectedMapObjectId),
]
