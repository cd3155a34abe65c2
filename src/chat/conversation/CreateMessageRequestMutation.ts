import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CreateMessageRequestMutation as Mutation } from '@/__generated__/CreateMessageRequestMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const CreateMessageRequestMutation = {
  /** Begins a conversation with somebody who is not a friend. Rejects with the whole error, for its code. */
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CreateMessageRequestMutation($input: CreateMessageRequestInput!) {
          createMessageRequest(input: $input) {
            messageRequest {
              id
              channel {
                id
              }
              status
            }
          }
        }
      `,
      variables: { input },
      rejectWith: 'error',
    }),
}
