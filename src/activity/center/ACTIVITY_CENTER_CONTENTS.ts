import { lazyPart } from '@/core/loading/lazyPart'
import type { ActivityCenterVariant } from '../channels/determineActivityCenterToRender'
import { ActivityCenterLoadingSkeleton } from '../frame/states/ActivityCenterLoadingSkeleton'

export const ACTIVITY_CENTER_CONTENTS = {
  DEFAULT: lazyPart(() => import('../default/DefaultActivityCenterQR'), ActivityCenterLoadingSkeleton),
  MRL: lazyPart(() => import('../morletta/MRLActivityCenterQR'), ActivityCenterLoadingSkeleton),
  MRL_EMBED: lazyPart(() => import('../morletta/MRLEmbedActivityCenterQR'), ActivityCenterLoadingSkeleton),
  GRIMH_EMBED: lazyPart(
    () => import('../grimhollow/CorvantaEmbedActivityCenterQR'),
    ActivityCenterLoadingSkeleton,
  ),
} satisfies Record<ActivityCenterVariant, unknown>
