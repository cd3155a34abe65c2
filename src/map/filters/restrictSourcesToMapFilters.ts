import { type ChannelSource, keepKinds } from '../record/keepKinds'
import type { MapFilter } from './MapFilterContext'

/** Removes the kinds of objects that no selected filter needs from the sources of a channel. */
export function restrictSourcesToMapFilters(
  sources: readonly ChannelSource[] | null | undefined,
  filters: readonly MapFilter[],
): readonly ChannelSource[] {
  if (!sources || !filters.length) return sources ?? []
  const wanted: readonly string[] = filters.flatMap((filter) => filter.getMapObjectTypes())
  return keepKinds(sources, (kind) => wanted.includes(kind))
}
