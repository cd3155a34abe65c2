import type { ClientSettings } from '@/core/flags/ClientSettingsContext'
import type { MapViewport } from '../../engine/MapContainer'
import type { MapFilter } from '../../filters/MapFilterContext'
import { restrictSourcesToMapFilters } from '../../filters/restrictSourcesToMapFilters'
import { filterSupportedDropTypes } from '../../record/filterSupportedDropTypes'
import type { ChannelContentProps } from '../channel/ChannelContentProps'
import { limitByZoom } from './limitByZoom'

/** The query's variables for people with map filters. */
export function buildMrlFilterQueryVariables(
  { bounds, zoomLevel }: MapViewport,
  { id, sources }: ChannelContentProps['realityChannel'],
  filters: readonly MapFilter[],
  getSetting: ClientSettings['getMapPageSetting'],
) {
  return {
    includeNearbyActivePois: false,
    includeRealityChannelMapObjectsInLatLngBounds: true,
    nearbyActivePoisInput: { bounds, zoomLevel, sources: ['MRL'] },
    realityChannelMapObjectsInLatLngBoundsInput: {
      bounds,
      zoomLevel,
      realityChannelId: id,
      ...limitByZoom(
        filterSupportedDropTypes(restrictSourcesToMapFilters(sources, filters)),
        zoomLevel,
        getSetting,
      ),
    },
  }
}
