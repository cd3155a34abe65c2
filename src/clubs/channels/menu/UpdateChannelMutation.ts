import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UpdateChannelMutation as Mutation } from '@/__generated__/UpdateChannelMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const UpdateChannelMutation = {
  /** Rejects with the whole error, whose code says why. */
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UpdateChannelMutation($input: UpdateChannelInput!) {
          updateChannel(input: $input) {
            channel {
              name
              isReadOnly
              isSlowModeEnabled
            }
          }
        }
      `,
      variables: { input },
      rejectWith: 'error',
    }),
}
