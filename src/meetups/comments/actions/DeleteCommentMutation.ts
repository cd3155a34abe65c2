import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeleteCommentMutation as Mutation } from '@/__generated__/DeleteCommentMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const DeleteCommentMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation DeleteCommentMutation($input: DeleteCommentInput!) {
          deleteComment(input: $input) {
            success
            comment {
              id
              ...MeetupCommentView_comment
            }
          }
        }
      `,
      variables: { input },
    }),
}
