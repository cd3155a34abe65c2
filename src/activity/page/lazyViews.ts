import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'

export const ActivityCenterMapQR = lazyPart(
  () => import('@/map/page/root/ActivityCenterMapQR'),
  UIDelayedSpinner,
)

export const RealityChannelActivityCenterPage = lazyPart(
  () => import('../center/RealityChannelActivityCenterPage'),
  UIDelayedSpinner,
)
