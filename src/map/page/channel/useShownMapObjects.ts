import { uniqBy } from 'es-toolkit'
import { useMemo } from 'react'
import { ReportedEntityKind, useReportedEntities } from '@/support/reported/ReportedEntityContext'
import type { FilterableMapObject } from '../../filters/FilterableMapObject'
import { useMapFilters } from '../../filters/MapFilterContext'
import { useRecentMapObjects } from './useRecentMapObjects'

type Item = FilterableMapObject & { readonly id: string }

interface Options {
  /** Without a filter, these are left out. */
  hiddenKind?: string
  /** When the map is about something else, what was there a moment ago goes. */
  subject?: string
}

const getId = ({ id }: Item) => id

/**
 * What of the present objects, and of those that were there a moment ago, the selected filters let through. Posts hide from
 * whoever has reported them.
 */
export function useShownMapObjects<MapObject extends Item>(
  present: readonly MapObject[],
  { hiddenKind, subject }: Options = {},
): readonly MapObject[] {
  const { selectedMapFilters } = useMapFilters()
  const { isEntityReported } = useReportedEntities()
  const recent = useRecentMapObjects(present, subject)
  return useMemo(() => {
    const known = recent.length ? uniqBy([...present, ...recent], getId) : present
    const mapObjects = known.filter(({ id }) => !isEntityReported(ReportedEntityKind.POST, id))
    if (selectedMapFilters.length) {
      return uniqBy(
        selectedMapFilters.flatMap((filter) => filter.filterMapObjects(mapObjects)),
        getId,
      )
    }
    return hiddenKind ? mapObjects.filter(({ mapObjectType }) => mapObjectType !== hiddenKind) : mapObjects
  }, [present, recent, isEntityReported, selectedMapFilters, hiddenKind])
}
