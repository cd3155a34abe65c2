import { loadWithRetry } from '@/core/loading/loadWithRetry'
import type { MapAdapter, MapProvider, Placed } from '../providers/MapAdapter'
import type { MapBorder } from './createBorderLayer'
import type { OverlayIcons } from './createOverlayIcons'
import type { RouteFlag } from './routes/selectRoute'

export interface OverlayContent extends OverlayIcons {
  border: MapBorder
  /** At the start and the end of the selected route. */
  flags: RouteFlag[]
  selectedMapObjectId?: string
}

/** Layers over a map that deck.gl draws with WebGL. */
export interface DeckOverlay extends Placed {
  draw(content: OverlayContent): void
}

type AddOverlay = (map: MapAdapter) => DeckOverlay

const LOADERS: Record<MapProvider, () => Promise<AddOverlay>> = {
  GOOGLE: () => import('./addGoogleOverlay').then(({ addGoogleOverlay }) => addGoogleOverlay),
  MAPBOX: () => import('./addMapboxOverlay').then(({ addMapboxOverlay }) => addMapboxOverlay),
}

/** Loaded on its own: the drawing code is larger than the rest of the page, which doesn't wait for it. */
export const loadOverlay = (provider: MapProvider): Promise<AddOverlay> => loadWithRetry(LOADERS[provider])
