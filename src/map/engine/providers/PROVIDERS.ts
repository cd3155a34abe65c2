import { loadWithRetry } from '@/core/loading/loadWithRetry'
import type { MapProvider, OpenMap } from './MapAdapter'

const LOADERS: Record<MapProvider, () => Promise<OpenMap>> = {
  GOOGLE: async () => {
    const { openGoogleMap, loadGoogleMaps } = await import('./google/openGoogleMap')
    // Whoever opens the map hears of a failure.
    loadGoogleMaps().catch(() => {})
    return openGoogleMap
  },
  MAPBOX: () => import('./mapbox/openMapboxMap').then(({ openMapboxMap }) => openMapboxMap),
}

/** Each provider's code comes with its first map. */
export const loadProvider = (provider: MapProvider): Promise<OpenMap> => loadWithRetry(LOADERS[provider])
