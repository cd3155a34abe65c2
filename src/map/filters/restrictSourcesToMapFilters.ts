import type { MapFilter } from './MapFilterContext'

interface Source {
  readonly dropTypes?: readonly string[] | null
}

/** Asks the sources of a channel only for what the filters want. A source that has nothing of it stays, and is asked for nothing. */
export function restrictSourcesToMapFilters<Item extends Source>(
  sources: readonly Item[] | null | undefined,
  filters: readonly MapFilter[],
): readonly Item[] {
  if (!sources || !filters.length) return sources ?? []
  const wanted: readonly string[] = filters.flatMap((filter) => filter.getMapObjectTypes())
  return sources.map((source) => ({
    ...source,
    dropTypes: (source.dropTypes ?? []).filter((type) => wanted.includes(type)),
  }))
}
