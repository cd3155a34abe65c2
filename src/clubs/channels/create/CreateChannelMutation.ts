import { uniqBy } from 'es-toolkit'
import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CreateChannelMutation as Mutation } from '@/__generated__/CreateChannelMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { changeClubChannels } from '../changeClubChannels'
import { getClubChannelsId } from '../getClubChannelsId'

export const CreateChannelMutation = {
  /** Rejects with the whole error, whose code says what is wrong with the name. */
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CreateChannelMutation($input: CreateChannelInput!, $connections: [ID!]!) {
          createChannel(input: $input) {
            channel @appendNode(connections: $connections, edgeTypeName: "ChannelEdge") {
              id
              name
              type
              chatV2TopicId
              ...ClubChannelRow_channel
            }
          }
        }
      `,
      variables: { input, connections: [getClubChannelsId(input.clubId)] },
      rejectWith: 'error',
      updater(store) {
        const channel = store.getRootField('createChannel')?.getLinkedRecord('channel')
        if (!channel) return
        changeClubChannels(store, input.clubId, (channels) =>
          uniqBy([...channels, channel], (known) => known.getDataID()),
        )
      },
    }),
}
