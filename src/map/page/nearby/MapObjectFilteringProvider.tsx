import { isEqual } from 'es-toolkit'
import { type PropsWithChildren, useMemo, useState } from 'react'
import { MapObjectFilteringContext, NO_RAID_FILTERS } from './MapObjectFilteringContext'
import { matchesRaidFilters } from './matchesRaidFilters'

interface Props extends PropsWithChildren {
  /** Lets all objects through, but keeps the choices. */
  disableFiltering: boolean
}

/** Holds the filters of the list of what is nearby. While the list is open, they also apply to the map. */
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
