import { loadWithRetry } from '@/core/loading/loadWithRetry'
import type { MapProvider, OpenMap } from './MapAdapter'

const LOADERS: Record<MapProvider, () => Promise<OpenMap>> = {
  GOOGLE: async () => {
    const { openGoogleMap, loadGoogleMaps } = await import('./google/openGoogleMap')
    // Starts the download early. `openGoogleMap` reports a failure.
    loadGoogleMaps().catch(() => {})
    return openGoogleMap
  },
  MAPBOX: () => import('./mapbox/openMapboxMap').then(({ openMapboxMap }) => openMapboxMap),
}

/** Loads the provider's code, which is not part of the page's first download. */
export const loadProvider = (provider: MapProvider): Promise<OpenMap> => loadWithRetry(LOADERS[provider])
