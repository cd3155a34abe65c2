import { useEffect, useEffectEvent, useRef } from 'react'
import { usePushHandler } from './PushGatewayContext'
import { throttleRefresh } from './throttleRefresh'

/**
 * Like `useTopicRefresh`, for data that is in no page's query. Fetches it when pushes of the topic may have been lost,
 * and whenever the returned function is called, whichever page is in front.
 */
export function useTopicFetch(topicId: string | null | undefined, fetch: () => Promise<unknown>): () => void {
  const latest = useRef<() => void>(undefined)
  const fetchNow = useEffectEvent(fetch)
  useEffect(() => {
    let isHere = true
    latest.current = throttleRefresh(async () => isHere && fetchNow())
    return () => {
      isHere = false
    }
  }, [])

  const update = () => latest.current?.()
  usePushHandler(topicId, 'MISSED_PUSHES', update)
  return update
}
