import { lazyPart } from '@/core/loading/lazyPart'
import { loadProvider } from '@/map/engine/providers/PROVIDERS'
import { foreseeMapProvider } from '@/map/page/root/foreseeMapProvider'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { ACTIVITY_CENTER_CONTENTS } from '../center/ACTIVITY_CENTER_CONTENTS'
import { possibleVariants } from '../channels/determineActivityCenterToRender'
import { DefaultActivityCenterMainContent } from '../default/lazyMainContent'
import { ActivitiesPlaceholder } from './ActivitiesPlaceholder'

export const ActivityCenterMap = lazyPart(() => {
  // Loads the map library at the same time as the page's own code.
  loadProvider(foreseeMapProvider()).catch(() => {})
  return import('@/map/page/root/ActivityCenterMap')
}, UIDelayedSpinner)

export const RealityChannelActivityCenterPage = lazyPart(() => {
  // Loads the components that send the list's query at the same time, and the cards: the answer may be there already.
  const contents = possibleVariants.map((variant) => ACTIVITY_CENTER_CONTENTS[variant])
  const parts = [...contents, DefaultActivityCenterMainContent]
  for (const { loadAhead } of parts) loadAhead().catch(() => {})
  return import('../center/RealityChannelActivityCenterPage')
}, ActivitiesPlaceholder)

/** A game has one channel alone, so it asks for other data than the rest. */
export const ActivitiesOfHostGame = lazyPart(() => import('./ActivitiesOfHostGame'), ActivitiesPlaceholder)

export const LocationPermissionPromptView = lazyPart(() => import('./LocationPermissionPromptView'))
