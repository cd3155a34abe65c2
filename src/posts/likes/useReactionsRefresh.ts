import { debounce } from 'es-toolkit'
import { useMemo } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { TimeMs } from '@/core/time/TimeMs'
import { fetchReactions } from './fetchReactions'

const REACTIONS_REFRESH_WAIT_MS = 10 * TimeMs.SECOND

/**
 * Returns a function that fetches a post's reactions again, and calls `onGone` if the post is gone. It does nothing
 * within ten seconds of the last call.
 */
export function useReactionsRefresh(postId: string): (onGone: () => void) => void {
  const environment = useRelayEnvironment()
  return useMemo(() => {
    const refresh = (onGone: () => void) => {
      fetchReactions(environment, postId).then(
        (exists) => exists || onGone(),
        // After a failure, the old numbers stay.
        () => {},
      )
    }
    return debounce(refresh, REACTIONS_REFRESH_WAIT_MS, { edges: ['leading'] })
  }, [environment, postId])
}
