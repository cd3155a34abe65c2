import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  AddDMChannelMemberInput,
  AddDMChannelMemberMutation as Mutation,
} from '@/__generated__/AddDMChannelMemberMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const AddDMChannelMemberMutation = {
  /**
   * Adds people to a group conversation. It does no harm to include some who are there already. Rejects with the whole
   * error, for its code.
   */
  commit: (environment: Environment, input: AddDMChannelMemberInput) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation AddDMChannelMemberMutation($input: AddDMChannelMemberInput!) {
          addDMChannelMember(input: $input) {
            channel {
              ...DmConnectionLoader_channel
            }
          }
        }
      `,
      variables: { input },
      rejectWith: 'error',
    }),
}
