import { graphql, useRelayEnvironment } from 'react-relay'
import type { UserBlockedMessageHandler_Query } from '@/__generated__/UserBlockedMessageHandler_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { useTopicFetch } from '@/core/realtime/useTopicFetch'

/** Asks the backend again who has blocked the person after a push about it, and after each reconnection. */
export function useBlockedByUpdates(userId: string): void {
  const environment = useRelayEnvironment()
  const myTopicId = useMyTopicId()
  const update = useTopicFetch(myTopicId, () =>
    fetchData<UserBlockedMessageHandler_Query>(
      environment,
      graphql`
        query UserBlockedMessageHandler_Query {
          me {
            id
            blockedByUsers {
              id
            }
          }
        }
      `,
      {},
    ),
  )
  usePush(myTopicId, PushJsonAction.REFRESH_BLOCKED_USERES, ({ blockedUserId }) => {
    if (blockedUserId === userId) update()
  })
}
