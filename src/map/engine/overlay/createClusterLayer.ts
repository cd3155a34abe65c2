import { IconLayer } from '@deck.gl/layers'
import { sortBy } from 'es-toolkit'
import type { LatLng } from '@/core/geo/LatLng'
import { CLUSTER_DOT_ICON_MAPPING, DOT_SQUARE } from './atlases/CLUSTER_DOT_ICONS'
import dots from './atlases/map-cluster-dots.png?url&no-inline'
import { findClusterIcon } from './CLUSTER_ICON_RULES'
import { getMapObjectPosition, type OverlayMapObject } from './getMapObjectPosition'

/** How wide the square of a dot is on the screen, in pixels. */
const DOT_SIZE = 30

export interface ClusterDot {
  mapObjectId: string
  position: LatLng
  icon: string
  /** Dots with a higher one lie above the others. */
  index: number
}

export const createClusterDots = (
  mapObjects: readonly OverlayMapObject[],
  useSingleColorForGymDots?: boolean,
): ClusterDot[] => {
  const found = mapObjects.flatMap((mapObject) => {
    const position = getMapObjectPosition(mapObject)
    return position
      ? { mapObjectId: mapObject.id, position, ...findClusterIcon(mapObject, useSingleColorForGymDots) }
      : []
  })
  return sortBy(found, ['index'])
}

/** One dot for each object, for a map that shows much. */
export function createClusterLayer(data: readonly ClusterDot[], selectedMapObjectId = '') {
  const getIcon = ({ icon, mapObjectId }: ClusterDot) =>
    mapObjectId === selectedMapObjectId ? `${icon}On` : icon
  return new IconLayer<ClusterDot>({
    id: 'map-cluster-layer',
    data,
    iconAtlas: dots,
    iconMapping: CLUSTER_DOT_ICON_MAPPING,
    getIcon,
    getPosition: ({ position: { lat, lng } }) => [lng, lat],
    getSize: (dot) => (DOT_SIZE * CLUSTER_DOT_ICON_MAPPING[getIcon(dot)]!.height) / DOT_SQUARE,
    updateTriggers: { getIcon: selectedMapObjectId, getSize: selectedMapObjectId },
  })
}
