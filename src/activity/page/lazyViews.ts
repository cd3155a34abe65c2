import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { ActivitiesPlaceholder } from './ActivitiesPlaceholder'

export const ActivityCenterMap = lazyPart(() => import('@/map/page/root/ActivityCenterMap'), UIDelayedSpinner)

export const RealityChannelActivityCenterPage = lazyPart(
  () => import('../center/RealityChannelActivityCenterPage'),
  ActivitiesPlaceholder,
)
