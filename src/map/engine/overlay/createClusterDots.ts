import { sortBy } from 'es-toolkit'
import { findClusterIcon } from './CLUSTER_ICON_RULES'
import { getMapObjectPosition, type OverlayMapObject } from './getMapObjectPosition'
import type { MapIcon } from './MapIcon'

export interface ClusterDot extends MapIcon {
  icon: string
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
