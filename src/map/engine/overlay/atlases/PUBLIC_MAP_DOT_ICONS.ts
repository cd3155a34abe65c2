import { DOT_COLORS } from './CLUSTER_DOT_ICONS'
import { type DotRow, layOutDots } from './layOutDots'

export const PUBLIC_MAP_DOT_ROWS: readonly DotRow[] = [
  { active: DOT_COLORS.active, caEvent: DOT_COLORS.caEntity },
  { clEvent: DOT_COLORS.clEntity, default: DOT_COLORS.default },
  { park: DOT_COLORS.park, route: DOT_COLORS.route },
]

/** Where each dot is in the picture `community-map-cluster-dots`. */
export const PUBLIC_MAP_DOT_ICON_MAPPING = layOutDots(PUBLIC_MAP_DOT_ROWS)
