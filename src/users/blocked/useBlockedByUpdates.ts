import { useRef } from 'react'
import { fetchQuery, graphql, useRelayEnvironment } from 'react-relay'
import type { UserBlockedMessageHandler_Query } from '@/__generated__/UserBlockedMessageHandler_Query.graphql'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { TimeMs } from '@/core/time/TimeMs'

const QUIET_MS = 10 * TimeMs.SECOND

/**
 * Asks who has blocked the person whenever that changes. Of several changes in a row only the first counts: the next does
 * once there was none for 10 s.
 */
export function useBlockedByUpdates(userId: string): void {
  const environment = useRelayEnvironment()
  const toldAt = useRef(Number.NEGATIVE_INFINITY)

  const fetchBlockedBy = () =>
    fetchQuery<UserBlockedMessageHandler_Query>(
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
      // An answer of the last minute is from before the block.
      { networkCacheConfig: { force: true } },
    )
      .toPromise()
      // The list is asked for again later anyway.
      .catch(() => {})

  usePush(useMyTopicId(), PushJsonAction.REFRESH_BLOCKED_USERES, ({ blockedUserId }) => {
    if (blockedUserId !== userId) return
    const isBurst = Date.now() - toldAt.current < QUIET_MS
    toldAt.current = Date.now()
    if (!isBurst) void fetchBlockedBy()
  })
}
