import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { PostPreviewCardRefreshReactionsQuery } from '@/__generated__/PostPreviewCardRefreshReactionsQuery.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/** Fetches a post's reactions again. Resolves to false if the post is gone. */
export async function fetchReactions(environment: Environment, postId: string): Promise<boolean> {
  const { postById } = await fetchData<PostPreviewCardRefreshReactionsQuery>(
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
  )
  return postById != null
}
