import type { PushJsonAction } from './PushJsonAction'
import { useMissedPush } from './useMissedPush'
import { usePush } from './usePush'
import { useTopicRefresh } from './useTopicRefresh'

/**
 * Refreshes the surrounding query whenever one of the app's own actions is pushed on the topic. Call the returned
 * function to do so for other reasons.
 */
export function useRefreshOnPush(
  topicId: string | null | undefined,
  action: PushJsonAction,
  options?: Parameters<typeof useTopicRefresh>[1],
): () => void {
  const refresh = useTopicRefresh(topicId, options)
  usePush(topicId, action, refresh)
  useMissedPush(topicId, action, refresh)
  return refresh
}
