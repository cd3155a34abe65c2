import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { useRefreshOnPush } from '@/core/realtime/useRefreshOnPush'

/** Refreshes the surrounding query when a friendship or an invitation to one begins or ends. */
export function useFriendUpdates(): void {
  useRefreshOnPush(useMyTopicId(), PushJsonAction.FRIENDS_UPDATED)
}
