import { useRef } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { UserBlockedMessageHandler_Query } from '@/__generated__/UserBlockedMessageHandler_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { TimeMs } from '@/core/time/TimeMs'

const QUIET_MS = 10 * TimeMs.SECOND

/**
 * Gives the function that asks who has blocked the person. Of several calls in a row only the first does it: the next
 * can once nobody has called for 10 s.
 */
export function useBlockedByRefresh(): () => void {
  const environment = useRelayEnvironment()
  const calledAt = useRef(Number.NEGATIVE_INFINITY)
  return () => {
    const isBurst = Date.now() - calledAt.current < QUIET_MS
    calledAt.current = Date.now()
    if (isBurst) return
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
      // The list is asked for again later anyway.
    ).catch(() => {})
  }
}
