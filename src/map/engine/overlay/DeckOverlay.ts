import { loadWithRetry } from '@/core/loading/loadWithRetry'
import type { MapAdapter, MapProvider, Placed } from '../providers/MapAdapter'
import type { MapBorder } from './createBorderLayer'
import type { ClusterDot } from './createClusterDots'

export interface OverlayContent {
  border: MapBorder
  dots: readonly ClusterDot[]
  selectedMapObjectId?: string
}

/** What the graphics processor draws over a map. */
export interface DeckOverlay extends Placed {
  draw(content: OverlayContent): void
}

type AddOverlay = (map: MapAdapter) => DeckOverlay

const LOADERS: Record<MapProvider, () => Promise<AddOverlay>> = {
  GOOGLE: () => import('./addGoogleOverlay').then(({ addGoogleOverlay }) => addGoogleOverlay),
  MAPBOX: () => import('./addMapboxOverlay').then(({ addMapboxOverlay }) => addMapboxOverlay),
}

/** The code that draws is larger than the rest of the page, which doesn't wait for it. */
export const loadOverlay = (provider: MapProvider): Promise<AddOverlay> => loadWithRetry(LOADERS[provider])
