import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeleteChannelPresenceMutation as Mutation } from '@/__generated__/DeleteChannelPresenceMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const DeleteChannelPresenceMutation = {
  /** The person is no longer looking at any channel. */
  commit: (environment: Environment) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation DeleteChannelPresenceMutation {
          deleteChannelPresence {
            success
          }
        }
      `,
      variables: {},
      disableMutationInvalidation: true,
      httpOptions: { keepalive: true },
      rejectWith: 'error',
    }),
}
