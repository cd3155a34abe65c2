import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UpdateChannelPresenceMutation as Mutation } from '@/__generated__/UpdateChannelPresenceMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const UpdateChannelPresenceMutation = {
  /** The person is looking at this channel, and at no other. */
  commit: (environment: Environment, channelId: string) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UpdateChannelPresenceMutation($input: UpdateChannelPresenceInput!) {
          updateChannelPresence(input: $input) {
            success
          }
        }
      `,
      variables: { input: { channelId } },
      disableMutationInvalidation: true,
      rejectWith: 'error',
    }),
}
