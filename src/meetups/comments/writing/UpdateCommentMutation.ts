import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UpdateCommentMutation as Mutation } from '@/__generated__/UpdateCommentMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const UpdateCommentMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UpdateCommentMutation($input: UpdateCommentInput!) {
          updateComment(input: $input) {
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
