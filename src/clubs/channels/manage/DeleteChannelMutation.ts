import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeleteChannelMutation as Mutation } from '@/__generated__/DeleteChannelMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { changeClubChannels } from '../changeClubChannels'
import { getClubChannelsId } from '../getClubChannelsId'

export const DeleteChannelMutation = {
  /** Rejects with the whole error, whose code says why. */
  commit: (environment: Environment, clubId: string, channelId: string) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation DeleteChannelMutation($input: DeleteChannelInput!, $connections: [ID!]!) {
          deleteChannel(input: $input) {
            deletedChannelId @deleteEdge(connections: $connections)
          }
        }
      `,
      variables: { input: { channelId }, connections: [getClubChannelsId(clubId)] },
      rejectWith: 'error',
      updater: (store) =>
        changeClubChannels(store, clubId, (channels) =>
          channels.filter((channel) => channel.getDataID() !== channelId),
        ),
    }),
}
