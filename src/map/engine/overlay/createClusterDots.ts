import { sortBy } from 'es-toolkit'
import { findClusterIcon } from './CLUSTER_ICON_RULES'
import type { Dot } from './createDotLayer'
import { getMapObjectPosition, type OverlayMapObject } from './getMapObjectPosition'

export interface ClusterDot extends Dot {
  /** Dots with a higher one lie above the others. */
  index: number
}

export const createClusterDots = (
  mapObjects: readonly OverlayMapObject[],
  now: number,
  useSingleColorForGymDots?: boolean,
): ClusterDot[] => {
  const found = mapObjects.flatMap((mapObject) => {
    const position = getMapObjectPosition(mapObject)
    return position
      ? { mapObjectId: mapObject.id, position, ...findClusterIcon(mapObject, now, useSingleColorForGymDots) }
      : []
  })
  return sortBy(found, ['index'])
}
