import { CLUSTER_DOT_ICON_MAPPING } from './atlases/CLUSTER_DOT_ICONS'
import dotsPicture from './atlases/map-cluster-dots.png?url&no-inline'
import type { ClusterDot } from './createClusterDots'
import { createDotLayer } from './createDotLayer'

export const createClusterLayer = (dots: readonly ClusterDot[], selectedMapObjectId?: string) =>
  createDotLayer({
    id: 'map-cluster-layer',
    dots,
    picture: dotsPicture,
    frames: CLUSTER_DOT_ICON_MAPPING,
    size: 30,
    selectedMapObjectId,
  })
