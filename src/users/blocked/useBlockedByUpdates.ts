import { useRelayEnvironment } from 'react-relay'
import { loadWithRetry } from '@/core/loading/loadWithRetry'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { useTopicFetch } from '@/core/realtime/useTopicFetch'

/** Asks again who has blocked the person, and whom they have blocked, after a push about it or a reconnection. */
export function useBlockedByUpdates(userId: string): void {
  const environment = useRelayEnvironment()
  const myTopicId = useMyTopicId()
  const update = useTopicFetch(myTopicId, async () => {
    const { refreshBlockedByUsers } = await loadWithRetry(() => import('./refreshBlockedByUsers'))
    await refreshBlockedByUsers(environment)
  })
  usePush(myTopicId, PushJsonAction.REFRESH_BLOCKED_USERES, ({ blockedUserId }) => {
    if (blockedUserId === userId) update()
  })
}
