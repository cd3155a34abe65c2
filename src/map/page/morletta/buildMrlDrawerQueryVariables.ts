import type { ClientSettings } from '@/core/flags/ClientSettingsContext'
import type { MapViewport } from '../../engine/MapContainer'
import { filterSupportedDropTypes } from '../../record/filterSupportedDropTypes'
import { keepKinds } from '../../record/keepKinds'
import type { ChannelContentProps } from '../channel/ChannelContentProps'
import type { NearbyDrawerTab } from '../nearby/NearbyDrawerTab'
import { limitByZoom } from './limitByZoom'

interface Shown {
  /** The tab of the list of what is nearby. Null while the list is closed. */
  openTab: NearbyDrawerTab | null
  showRoutes: boolean
}

/**
 * The query's variables for people without map filters. While the list of what is nearby is open, the map shows the
 * same objects as the list.
 */
export function buildMrlDrawerQueryVariables(
  { bounds, zoomLevel }: MapViewport,
  { id, sources }: ChannelContentProps['realityChannel'],
  { openTab, showRoutes }: Shown,
  getSetting: ClientSettings['getMapPageSetting'],
) {
  const isWanted = (kind: string) => {
    if (openTab === 'posts') return kind === 'POST'
    if (openTab === 'routes') return kind === 'MRL_ROUTE'
    return showRoutes || kind !== 'MRL_ROUTE'
  }
  const wanted = keepKinds(filterSupportedDropTypes(sources), isWanted)
  return {
    includeNearbyActivePois: openTab === 'pois',
    includeRealityChannelMapObjectsInLatLngBounds: openTab !== 'pois',
    nearbyActivePoisInput: { bounds, zoomLevel, sources: ['MRL'] },
    realityChannelMapObjectsInLatLngBoundsInput: {
      bounds,
      zoomLevel,
      realityChannelId: id,
      ...(openTab ? { sources: wanted, limitDropCount: false } : limitByZoom(wanted, zoomLevel, getSetting)),
    },
  }
}
