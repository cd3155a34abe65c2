import { lazyPart } from '@/core/loading/lazyPart'
import { ActivityCenterLoadingSkeleton } from '../frame/states/ActivityCenterLoadingSkeleton'
import type { ActivityCenterVariant } from '../page/determineActivityCenterToRender'

/** What the list shows of a channel below its picture. */
export interface ActivityCenterContentProps {
  realityChannelId: string
  /** The code of the channel's game; empty for none. */
  game: string
  sources: readonly { readonly name: string; readonly dropTypes?: readonly string[] | null }[]
}

export const ACTIVITY_CENTER_CONTENTS = {
  DEFAULT: lazyPart(() => import('../default/DefaultActivityCenterQR'), ActivityCenterLoadingSkeleton),
  MRL: lazyPart(() => import('../morletta/MRLActivityCenterQR'), ActivityCenterLoadingSkeleton),
} satisfies Record<ActivityCenterVariant, unknown>
