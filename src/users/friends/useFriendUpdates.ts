import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { useTopicRefresh } from '@/core/realtime/useTopicRefresh'

/** Refreshes the query around it when a friendship or an invitation to one has begun or ended. */
export function useFriendUpdates(): void {
  const myTopicId = useMyTopicId()
  usePush(myTopicId, PushJsonAction.FRIENDS_UPDATED, useTopicRefresh(myTopicId))
}
