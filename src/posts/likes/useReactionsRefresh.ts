import { debounce } from 'es-toolkit'
import { useMemo } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { PostPreviewCardRefreshReactionsQuery } from '@/__generated__/PostPreviewCardRefreshReactionsQuery.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { TimeMs } from '@/core/time/TimeMs'

const REACTIONS_REFRESH_WAIT_MS = 10 * TimeMs.SECOND

/**
 * Returns a function that fetches a post's reactions again, and calls back if the post is gone. It does nothing within
 * ten seconds of the last call.
 */
export function useReactionsRefresh(postId: string): (onGone: () => void) => void {
  const environment = useRelayEnvironment()
  return useMemo(() => {
    const refresh = (onGone: () => void) => {
      fetchData<PostPreviewCardRefreshReactionsQuery>(
        environment,
        graphql`
          query PostPreviewCardRefreshReactionsQuery($postId: ID!) {
            postById(postId: $postId) {
              id
              reactions {
                me
                count
                emoji {
                  name
                  id
                }
              }
            }
          }
        `,
        { postId },
      ).then(
        ({ postById }) => postById || onGone(),
        // After a failure, the old numbers stay.
        () => {},
      )
    }
    return debounce(refresh, REACTIONS_REFRESH_WAIT_MS, { edges: ['leading'] })
  }, [environment, postId])
}
