import { lazyPart } from '@/core/loading/lazyPart'
import { loadProvider } from '@/map/engine/providers/PROVIDERS'
import { predictMapProvider } from '@/map/page/root/predictMapProvider'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { ACTIVITY_CENTER_CONTENTS } from '../center/ACTIVITY_CENTER_CONTENTS'
import { possibleVariants } from '../channels/determineActivityCenterToRender'
import { DefaultActivityCenterMainContent } from '../default/lazyMainContent'
import { ActivitiesPlaceholder } from './ActivitiesPlaceholder'

export const ActivityCenterMap = lazyPart(() => {
  // Loads the map library at the same time as the page's own code.
  loadProvider(predictMapProvider()).catch(() => {})
  return import('@/map/page/root/ActivityCenterMap')
}, UIDelayedSpinner)

export const RealityChannelActivityCenterPage = lazyPart(() => {
  // Also loads the components that send the list's query, and the cards, as the response may be there already.
  const contents = possibleVariants.map((variant) => ACTIVITY_CENTER_CONTENTS[variant])
  const parts = [...contents, DefaultActivityCenterMainContent]
  for (const { preload } of parts) preload().catch(() => {})
  return import('../center/RealityChannelActivityCenterPage')
}, ActivitiesPlaceholder)

/** Inside a game, there is only one channel, so this asks for different data. */
export const ActivitiesOfHostGame = lazyPart(() => import('./ActivitiesOfHostGame'), ActivitiesPlaceholder)

export const LocationPermissionPromptView = lazyPart(() => import('./LocationPermissionPromptView'))

export const LinkWithoutMap = lazyPart(() => import('./LinkWithoutMap'))
