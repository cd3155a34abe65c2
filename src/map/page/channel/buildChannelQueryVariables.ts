import type { DefaultRealityChannelQR_Query$variables } from '@/__generated__/DefaultRealityChannelQR_Query.graphql'
import type { ClientSettings } from '@/core/flags/ClientSettingsContext'
import type { MapViewport } from '../../engine/MapContainer'
import type { MapFilter } from '../../filters/MapFilterContext'
import { restrictSourcesToMapFilters } from '../../filters/restrictSourcesToMapFilters'
import { filterSupportedDropTypes } from '../../record/filterSupportedDropTypes'
import type { ChannelContentProps } from './ChannelContentProps'

/** Below the first zoom limit the map requests no objects, and below the second one only a limited number. */
export function buildChannelQueryVariables(
  { bounds, zoomLevel }: MapViewport,
  { id, sources }: ChannelContentProps['realityChannel'],
  filters: readonly MapFilter[],
  getSetting: ClientSettings['getMapPageSetting'],
): DefaultRealityChannelQR_Query$variables {
  const firstZoom = getSetting('mapMinZoomLvlClusterableMapObjects') ?? 0
  const fullZoom = getSetting('mapMinZoomLvlNonClusterableMapObjects') ?? 0
  return {
    includeRealityChannelMapObjectsInLatLngBounds: zoomLevel >= firstZoom,
    realityChannelMapObjectsInLatLngBoundsInput: {
      bounds,
      zoomLevel,
      sources: filterSupportedDropTypes(restrictSourcesToMapFilters(sources, filters)),
      realityChannelId: id,
      limitDropCount: zoomLevel >= firstZoom && zoomLevel < fullZoom,
    },
  }
}
