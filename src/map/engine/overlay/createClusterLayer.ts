import { IconLayer } from '@deck.gl/layers'
import { CLUSTER_DOT_ICON_MAPPING, DOT_SQUARE } from './atlases/CLUSTER_DOT_ICONS'
import dots from './atlases/map-cluster-dots.png?url&no-inline'
import type { ClusterDot } from './createClusterDots'

/** How wide the square of a dot is on the screen, in pixels. */
const DOT_SIZE = 30

/** One dot for each object, for a map that is zoomed out. */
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
