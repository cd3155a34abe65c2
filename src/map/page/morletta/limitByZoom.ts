import type { ClientSettings } from '@/core/flags/ClientSettingsContext'
import { type ChannelSource, keepKinds } from '../../record/keepKinds'

/** When zoomed out, the map only requests a limited number of objects, and when zoomed out even further, no gyms. */
export function limitByZoom(
  sources: readonly ChannelSource[],
  zoom: number,
  getSetting: ClientSettings['getMapPageSetting'],
) {
  const firstZoom = getSetting('mapMinZoomLvlClusterableMapObjects') ?? 0
  const fullZoom = getSetting('mapMinZoomLvlNonClusterableMapObjects') ?? 0
  const isFarthest = zoom < firstZoom && zoom < fullZoom
  return {
    sources: keepKinds(sources, (kind) => !isFarthest || kind !== 'MRL_GYM'),
    limitDropCount: zoom >= firstZoom && zoom < fullZoom,
  }
}
