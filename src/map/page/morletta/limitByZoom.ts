import type { ClientSettings } from '@/core/flags/ClientSettingsContext'
import { type ChannelSource, keepKinds } from '../../record/keepKinds'

/** Zoomed out, the map requests only a limited number of objects, and zoomed out even more, no gyms. */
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
