import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { useRefreshOnPush } from '@/core/realtime/useRefreshOnPush'

/**
 * Refreshes the query around it when somebody has changed the group, its members or its channels. Whoever reads a
 * channel has to know, too, that the group is gone.
 */
export function useClubUpdates(topicId: string | null | undefined): void {
  useRefreshOnPush(topicId, PushJsonAction.CLUB_UPDATED, { updatesUnderSlides: true })
}
