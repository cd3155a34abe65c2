import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'

export const MRLCommunityEventsQR = lazyPart(() => import('./MRLCommunityEventsQR'), UIDelayedSpinner)
export const MRLRealityChannelSettings = lazyPart(
  () => import('@/notifications/settings/MRLRealityChannelSettings'),
  UIDelayedSpinner,
)
