import { graphql } from 'react-relay'
import type { UpdatePostMutation as Mutation } from '@/__generated__/UpdatePostMutation.graphql'
import type { MutateConfig } from '@/core/graphql/mutate'
import type { PostVisibility } from './PostVisibility'

export const UpdatePostMutation = {
  /** Changes who can see a post. */
  configure: (postId: string, visibility: PostVisibility): MutateConfig<Mutation> => ({
    mutation: graphql`
      mutation UpdatePostMutation($input: UpdatePostInput!) @raw_response_type {
        updatePost(input: $input) {
          post {
            id
            visibility
          }
        }
      }
    `,
    variables: { input: { postId, visibility } },
    optimisticResponse: { updatePost: { post: { id: postId, visibility } } },
  }),
}
