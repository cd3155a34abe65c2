import { graphql } from 'react-relay'
import type { UpdatePostMutation as Mutation } from '@/__generated__/UpdatePostMutation.graphql'
import type { SettingConfig } from '@/core/graphql/SettingSaver'
import type { PostVisibility } from './PostVisibility'

export const UpdatePostMutation = {
  /** Changes who can see a post. */
  configure: (postId: string, visibility: PostVisibility): SettingConfig<Mutation> => ({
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
