import type { ClientSettings } from '@/core/flags/ClientSettingsContext'

interface Source {
  readonly name: string
  readonly dropTypes?: readonly string[] | null
}

/** Keeps of each source the kinds that pass. */
export const keepKinds = (sources: readonly Source[], isKept: (kind: string) => boolean) =>
  sources.map(({ name, dropTypes }) => ({ name, dropTypes: (dropTypes ?? []).filter(isKept) }))

/** From afar the map asks for a few of many, and from farther for no gyms. */
export function limitByZoom(
  sources: readonly Source[],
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
