import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeleteChannelMutation as Mutation } from '@/__generated__/DeleteChannelMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { changeClubChannels } from '../changeClubChannels'
import { getClubChannelsId } from '../getClubChannelsId'
import { markChannelRemoved } from '../markChannelRemoved'

const deletedHere = new Set<string>()

/** Whether this person is deleting the channel, or has done so. They need no notice of it. */
export const isDeletedHere = (channelId: string): boolean => deletedHere.has(channelId)

export const DeleteChannelMutation = {
  /** Rejects with the whole error, whose code says why. */
  commit(environment: Environment, clubId: string, channelId: string) {
    deletedHere.add(channelId)
    const deletion = mutate<Mutation>(environment, {
      mutation: graphql`
        mutation DeleteChannelMutation($input: DeleteChannelInput!, $connections: [ID!]!) {
          deleteChannel(input: $input) {
            deletedChannelId @deleteEdge(connections: $connections)
          }
        }
      `,
      variables: { input: { channelId }, connections: [getClubChannelsId(clubId)] },
      rejectWith: 'error',
      updater(store) {
        markChannelRemoved(store, channelId)
        changeClubChannels(store, clubId, (channels) =>
          channels.filter((channel) => channel.getDataID() !== channelId),
        )
      },
    })
    deletion.catch(() => deletedHere.delete(channelId))
    return deletion
  },
}
