import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { useRefreshOnPush } from '@/core/realtime/useRefreshOnPush'

/** Refreshes the query around it when a friendship or an invitation to one has begun or ended. */
export function useFriendUpdates(): void {
  useRefreshOnPush(useMyTopicId(), PushJsonAction.FRIENDS_UPDATED)
}
