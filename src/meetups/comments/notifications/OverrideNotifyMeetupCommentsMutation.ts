import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { OverrideNotifyMeetupCommentsMutation as Mutation } from '@/__generated__/OverrideNotifyMeetupCommentsMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const OverrideNotifyMeetupCommentsMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation OverrideNotifyMeetupCommentsMutation($input: OverrideNotifyMeetupCommentsInput!) {
          overrideNotifyMeetupComments(input: $input) {
            success
            event {
              id
              isSubscribed
            }
          }
        }
      `,
      variables: { input },
    }),
}
