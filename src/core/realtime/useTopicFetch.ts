import { useEffect, useEffectEvent, useRef } from 'react'
import { useOnNetworkRecovery } from '../http/useOnNetworkRecovery'
import { usePushHandler } from './PushGatewayContext'
import { throttleRefresh } from './throttleRefresh'

/**
 * Like `useTopicRefresh`, for data that is in no page's query. Fetches it when pushes on the topic may have been lost,
 * and whenever the returned function is called, whichever page is in front. If `fetch` rejects, it is called again once
 * the network is back: when a gateway restarts, all apps ask at once, which may be too much for the backend.
 */
export function useTopicFetch(topicId: string | null | undefined, fetch: () => Promise<unknown>): () => void {
  const latest = useRef<() => void>(undefined)
  const hasFailed = useRef(false)
  const fetchNow = useEffectEvent(fetch)
  useEffect(() => {
    let isMounted = true
    latest.current = throttleRefresh(async () => {
      if (!isMounted) return
      hasFailed.current = false
      await fetchNow().catch(() => {
        hasFailed.current = true
      })
    })
    return () => {
      isMounted = false
    }
  }, [])

  const update = () => latest.current?.()
  usePushHandler(topicId, 'MISSED_PUSHES', update)
  useOnNetworkRecovery(() => hasFailed.current && update())
  return update
}
