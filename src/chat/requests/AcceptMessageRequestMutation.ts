import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { AcceptMessageRequestMutation as Mutation } from '@/__generated__/AcceptMessageRequestMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const AcceptMessageRequestMutation = {
  /** Lets the person take part in the conversation. It can be sent again. */
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation AcceptMessageRequestMutation($input: AcceptMessageRequestInput!) {
          acceptMessageRequest(input: $input) {
            me {
              ...MessageRequestsView_me
            }
          }
        }
      `,
      variables: { input },
    }),
}
