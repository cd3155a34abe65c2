import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { ACTIVITY_CENTER_CONTENTS } from '../center/ACTIVITY_CENTER_CONTENTS'
import { ActivitiesPlaceholder } from './ActivitiesPlaceholder'

export const ActivityCenterMap = lazyPart(() => import('@/map/page/root/ActivityCenterMap'), UIDelayedSpinner)

export const RealityChannelActivityCenterPage = lazyPart(() => {
  // What asks for its contents comes beside it.
  for (const { loadAhead } of Object.values(ACTIVITY_CENTER_CONTENTS)) loadAhead().catch(() => {})
  return import('../center/RealityChannelActivityCenterPage')
}, ActivitiesPlaceholder)
