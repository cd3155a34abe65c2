import type { Layer } from '@deck.gl/core'
import type { MapAdapter, MapProvider, Placed } from '../providers/MapAdapter'

/** Draws layers over a map, one above the other. */
export interface DeckOverlay extends Placed {
  setLayers(layers: Layer[]): void
}

type AddOverlay = (map: MapAdapter) => DeckOverlay

const LOADERS: Record<MapProvider, () => Promise<AddOverlay>> = {
  GOOGLE: () => import('./addGoogleOverlay').then(({ addGoogleOverlay }) => addGoogleOverlay),
  MAPBOX: () => import('./addMapboxOverlay').then(({ addMapboxOverlay }) => addMapboxOverlay),
}

export const loadOverlay = (provider: MapProvider): Promise<AddOverlay> => LOADERS[provider]()
