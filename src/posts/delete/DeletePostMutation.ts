import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeletePostMutation as Mutation } from '@/__generated__/DeletePostMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
import { isPostGone } from './isPostGone'

export const DeletePostMutation = {
  commit: (environment: Environment, postId: string) => {
    const answer = mutate<Mutation>(environment, {
      mutation: graphql`
        mutation DeletePostMutation($input: DeletePostInput!) {
          deletePost(input: $input) {
            success
          }
        }
      `,
      variables: { input: { postId } },
      mustSucceed: true,
    })
    return verifyOnFailure(environment, answer, () => isPostGone(environment, postId))
  },
}
