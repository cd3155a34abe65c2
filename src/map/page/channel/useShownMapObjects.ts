import { uniqBy } from 'es-toolkit'
import { useMemo } from 'react'
import { ReportedEntityKind, useReportedEntities } from '@/support/reported/ReportedEntityContext'
import type { FilterableMapObject } from '../../filters/FilterableMapObject'
import { useMapFilters } from '../../filters/MapFilterContext'
import { useRecentMapObjects } from './useRecentMapObjects'

type Item = FilterableMapObject & { readonly id: string }

interface Options {
  /** Objects of this kind are only shown if a filter selects them. */
  hiddenKind?: string
  /** When it changes, objects of earlier responses are dropped. See `useRecentMapObjects`. */
  subject?: string
}

const getId = ({ id }: Item) => id

/**
 * The present and the recent objects that match the selected filters. Posts that the person has reported are left out.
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
