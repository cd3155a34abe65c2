import { groupBy } from 'es-toolkit'

interface Route {
  readonly mrlRoute?: { readonly startPoi?: { readonly fortId?: string | null } | null } | null
}

/** Routes that start at the same stop share a marker. Routes with an unknown first stop have none. */
export function groupRouteMarkersByStartPoi<Item extends Route>(mapObjects: readonly Item[]) {
  const getStop = ({ mrlRoute }: Item) => mrlRoute?.startPoi?.fortId ?? ''
  const groups = Object.values(groupBy(mapObjects.filter(getStop), getStop))
  return {
    /** Two or more routes each. */
    groupedRouteMarkers: groups.filter(({ length }) => length > 1),
    singleRouteMarkers: groups.filter(({ length }) => length === 1).flat(),
  }
}
