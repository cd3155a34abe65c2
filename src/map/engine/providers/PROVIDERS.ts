import { loadWithRetry } from '@/core/loading/loadWithRetry'
import { loadGoogleMaps } from './google/loadGoogleMaps'
import type { MapProvider, OpenMap } from './MapAdapter'

const LOADERS: Record<MapProvider, () => Promise<OpenMap>> = {
  GOOGLE: () => {
    // Google's code is much larger than our own, so both load at the same time. `openGoogleMap` reports a failure.
    loadGoogleMaps().catch(() => {})
    return import('./google/openGoogleMap').then(({ openGoogleMap }) => openGoogleMap)
  },
  GLENMORA: () => import('./glenmora/openGlenmoraMap').then(({ openGlenmoraMap }) => openGlenmoraMap),
  MAPBOX: () => import('./mapbox/openMapboxMap').then(({ openMapboxMap }) => openMapboxMap),
}

/** Loads the provider's code, which is not part of the page's first download. */
export const loadProvider = (provider: MapProvider): Promise<OpenMap> => loadWithRetry(LOADERS[provider])
