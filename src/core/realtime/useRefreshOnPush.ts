import { useContext, useEffect, useEffectEvent } from 'react'
import { QueryViewContext } from '../graphql/QueryViewContext'
import { usePushGateway } from './PushGatewayContext'
import type { PushJsonAction } from './PushJsonAction'
import { usePush } from './usePush'
import { useTopicRefresh } from './useTopicRefresh'

/**
 * Refreshes the query around it whenever one of the app's own actions is pushed on the topic. The returned function does
 * so for other reasons.
 */
export function useRefreshOnPush(
  topicId: string | null | undefined,
  action: PushJsonAction,
  options?: Parameters<typeof useTopicRefresh>[1],
): () => void {
  const { getSentAt } = useContext(QueryViewContext)
  const { hasPushedSince } = usePushGateway()
  const refresh = useTopicRefresh(topicId, options)
  usePush(topicId, action, refresh)

  // Nobody in the query has heard what was pushed while it was loading.
  const catchUp = useEffectEvent(async (topicId: string) => {
    if (await hasPushedSince(getSentAt(), topicId, action)) refresh()
  })
  useEffect(() => {
    if (topicId) void catchUp(topicId)
  }, [topicId])
  return refresh
}
