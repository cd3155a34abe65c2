import { lazyPart } from '@/core/loading/lazyPart'
import { loadProvider } from '@/map/engine/providers/PROVIDERS'
import { getMapProvider } from '@/map/page/root/getMapProvider'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { ACTIVITY_CENTER_CONTENTS } from '../center/ACTIVITY_CENTER_CONTENTS'
import { ActivitiesPlaceholder } from './ActivitiesPlaceholder'

export const ActivityCenterMap = lazyPart(() => {
  // Loads the map library at the same time as the page's own code.
  loadProvider(getMapProvider()).catch(() => {})
  return import('@/map/page/root/ActivityCenterMap')
}, UIDelayedSpinner)

export const RealityChannelActivityCenterPage = lazyPart(() => {
  // Loads the components that send the list's query at the same time.
  for (const { loadAhead } of Object.values(ACTIVITY_CENTER_CONTENTS)) loadAhead().catch(() => {})
  return import('../center/RealityChannelActivityCenterPage')
}, ActivitiesPlaceholder)

/** A game has one channel alone, so it asks for other data than the rest. */
export const ActivitiesOfHostGame = lazyPart(() => import('./ActivitiesOfHostGame'), ActivitiesPlaceholder)

export const LocationPermissionPromptView = lazyPart(() => import('./LocationPermissionPromptView'))
