import type { ClientSettings } from '@/core/flags/ClientSettingsContext'
import type { MapViewport } from '@/map/engine/MapContainer'
import { filterSupportedDropTypes } from '@/map/objects/record/filterSupportedDropTypes'
import type { ChannelContentProps } from '../channel/ChannelContentProps'
import type { MapFilter } from '../filters/MapFilterContext'
import { restrictSourcesToMapFilters } from '../filters/restrictSourcesToMapFilters'
import { limitByZoom } from './limitByZoom'

/** What to ask for where people narrow the map by its filters. */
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
