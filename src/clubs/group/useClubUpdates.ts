import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { useRefreshOnPush } from '@/core/realtime/useRefreshOnPush'

/**
 * Refreshes the query around it when somebody has changed the group, its members or its channels. It does so even under
 * a slide, as people who are reading a channel have to know if the group is gone.
 */
export function useClubUpdates(topicId: string | null | undefined): void {
  useRefreshOnPush(topicId, PushJsonAction.CLUB_UPDATED, { updatesUnderSlides: true })
}
