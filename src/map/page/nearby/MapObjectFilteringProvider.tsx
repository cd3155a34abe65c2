import { isEqual } from 'es-toolkit'
import { type PropsWithChildren, useMemo, useState } from 'react'
import { MapObjectFilteringContext, NO_RAID_FILTERS } from './MapObjectFilteringContext'
import { matchesRaidFilters } from './matchesRaidFilters'

interface Props extends PropsWithChildren {
  /** Lets everything through, and remembers the choices. */
  disableFiltering: boolean
}

/** Remembers what the list of what is near is narrowed to. The map shows the same while the list is open. */
export function MapObjectFilteringProvider({ disableFiltering, children }: Props) {
  const [raidFilters, setRaidFilters] = useState(NO_RAID_FILTERS)
  const value = useMemo(
    () => ({
      raidFilters,
      setRaidFilters,
      hasFiltersSet: !isEqual(raidFilters, NO_RAID_FILTERS),
      canRenderMapObject: (mapObject: Parameters<typeof matchesRaidFilters>[0]) =>
        disableFiltering || matchesRaidFilters(mapObject, raidFilters),
    }),
    [disableFiltering, raidFilters],
  )
  return <MapObjectFilteringContext value={value}>{children}</MapObjectFilteringContext>
}
