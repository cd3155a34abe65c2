import { toLatLng } from '@/core/geo/LatLng'
import { groupRouteMarkersByStartPoi } from '../../../record/groupRouteMarkersByStartPoi'
import { setImageUrlSize } from '../../../record/setImageUrlSize'
import type { OverlayMapObject } from '../getMapObjectPosition'
import { getDepth, type StackedIcon } from '../MapIcon'

export interface RouteBadge extends StackedIcon {
  imageUrl: string | null
}

type Stop = NonNullable<OverlayMapObject['mrlRoute']>['startPoi']

/** The height of the photo in the texture of icons, in pixels. */
const PHOTO_SIZE = 120

/** Empty if the position of the stop is unknown. */
export function createBadge(mapObjectId: string, stop: Stop | undefined, depth: number): RouteBadge[] {
  const position = toLatLng(stop?.location)
  const imageUrl = stop?.imageUrl ? setImageUrlSize(stop.imageUrl, PHOTO_SIZE) : null
  return position ? [{ mapObjectId, position, depth, imageUrl }] : []
}

/** A route is shown by a badge at its first stop. Routes that start at the same stop share one. */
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
