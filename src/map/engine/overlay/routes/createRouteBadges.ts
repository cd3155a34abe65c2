import { toLatLng } from '@/core/geo/LatLng'
import { groupRouteMarkersByStartPoi } from '../../../record/groupRouteMarkersByStartPoi'
import { setImageUrlSize } from '../../../record/setImageUrlSize'
import type { OverlayMapObject } from '../getMapObjectPosition'
import { getDepth, type StackedIcon } from '../MapIcon'

export interface RouteBadge extends StackedIcon {
  imageUrl: string | null
}

type Stop = NonNullable<OverlayMapObject['mrlRoute']>['startPoi']

/** As large as the photo is kept for drawing, in pixels. */
const PHOTO_SIZE = 120

/** None for a stop that nobody can place. */
export function createBadge(mapObjectId: string, stop: Stop | undefined, depth: number): RouteBadge[] {
  const position = toLatLng(stop?.location)
  const imageUrl = stop?.imageUrl ? setImageUrlSize(stop.imageUrl, PHOTO_SIZE) : null
  return position ? [{ mapObjectId, position, depth, imageUrl }] : []
}

/** Routes are the stop where they begin. Those that begin at the same one share a badge. */
export function createRouteBadges(mapObjects: readonly OverlayMapObject[]): RouteBadge[] {
  const { singleRouteMarkers, groupedRouteMarkers } = groupRouteMarkersByStartPoi(mapObjects)
  const count = singleRouteMarkers.length + groupedRouteMarkers.length
  return [
    ...singleRouteMarkers.flatMap(({ id, mrlRoute }, index) =>
      createBadge(id, mrlRoute?.startPoi, getDepth(index, count)),
    ),
    ...groupedRouteMarkers.flatMap((group, index) => {
      const groupedIds = group.map(({ id }) => id)
      const depth = getDepth(singleRouteMarkers.length + index, count)
      return createBadge(groupedIds[0]!, group[0]!.mrlRoute?.startPoi, depth).map((badge) => ({
        ...badge,
        groupedIds,
      }))
    }),
  ]
}
