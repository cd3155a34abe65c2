import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { isPostGone_Query } from '@/__generated__/isPostGone_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/** Asks the backend whether a post has been deleted or has expired. Rejects if there is no answer. */
export async function isPostGone(environment: Environment, postId: string): Promise<boolean> {
  const { postById } = await fetchData<isPostGone_Query>(
    environment,
    graphql`
      query isPostGone_Query($postId: ID!) {
        postById(postId: $postId) {
          id
        }
      }
    `,
    { postId },
  )
  return !postById
}
