import { uniqBy } from 'es-toolkit'
import { useMemo } from 'react'
import { useIsPostShown } from '@/posts/hiding/useIsPostShown'
import type { FilterableMapObject } from '../../filters/FilterableMapObject'
import { useMapFilters } from '../../filters/MapFilterContext'
import { useRecentMapObjects } from './useRecentMapObjects'

type Item = FilterableMapObject & Parameters<ReturnType<typeof useIsPostShown>>[0]

interface Options {
  /** Objects of this kind are only shown if a filter selects them. */
  hiddenKind?: string
  /** When it changes, objects of earlier responses are dropped. See `useRecentMapObjects`. */
  subject?: string
}

const getId = ({ id }: Item) => id

/** The present and the recent objects that match the selected filters, without posts that are hidden from the person. */
export function useShownMapObjects<MapObject extends Item>(
  present: readonly MapObject[],
  { hiddenKind, subject }: Options = {},
): readonly MapObject[] {
  const { selectedMapFilters } = useMapFilters()
  const isPostShown = useIsPostShown()
  const recent = useRecentMapObjects(present, subject)
  return useMemo(() => {
    const known = recent.length ? uniqBy([...present, ...recent], getId) : present
    const mapObjects = known.filter(isPostShown)
    if (selectedMapFilters.length) {
      return uniqBy(
        selectedMapFilters.flatMap((filter) => filter.filterMapObjects(mapObjects)),
        getId,
      )
    }
    return hiddenKind ? mapObjects.filter(({ mapObjectType }) => mapObjectType !== hiddenKind) : mapObjects
  }, [present, recent, isPostShown, selectedMapFilters, hiddenKind])
}
