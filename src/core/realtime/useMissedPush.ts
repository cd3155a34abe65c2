import { useContext, useEffect, useEffectEvent } from 'react'
import { QueryViewContext } from '../graphql/QueryViewContext'
import { usePushGateway } from './PushGatewayContext'
import type { PushJsonAction } from './PushJsonAction'

/** Calls `onMissed` if the action was pushed while the surrounding query was still loading. */
export function useMissedPush(
  topicId: string | null | undefined,
  action: PushJsonAction,
  onMissed: () => void,
): void {
  const { getSentAt } = useContext(QueryViewContext)
  const { hasPushedSince } = usePushGateway()
  const catchUp = useEffectEvent(async (topicId: string) => {
    if (await hasPushedSince(getSentAt(), topicId, action)) onMissed()
  })
  useEffect(() => {
    if (topicId) void catchUp(topicId)
  }, [topicId])
}
