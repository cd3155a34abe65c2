import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { useRefreshOnPush } from '@/core/realtime/useRefreshOnPush'

/** Refreshes the query around it whenever something about the meetup changes, such as its guests or comments. */
export function useMeetupUpdates(topicId: string | null | undefined): void {
  useRefreshOnPush(topicId, PushJsonAction.MEETUP_UPDATED)
}
