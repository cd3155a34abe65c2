import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { OverrideNotifyCommentThreadMutation as Mutation } from '@/__generated__/OverrideNotifyCommentThreadMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const OverrideNotifyCommentThreadMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation OverrideNotifyCommentThreadMutation($input: OverrideNotifyCommentThreadInput!) {
          overrideNotifyCommentThread(input: $input) {
            success
            comment {
              id
              isSubscribed
            }
          }
        }
      `,
      variables: { input },
    }),
}
