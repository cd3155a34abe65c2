import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { HideDMChannelMutation as Mutation } from '@/__generated__/HideDMChannelMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { removeConversation } from '../../list/conversationList'

export const HideDMChannelMutation = {
  /** Takes a conversation between two people out of the person's lists. It can be sent again. */
  commit: (environment: Environment, channelId: string) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation HideDMChannelMutation($input: HideDMChannelInput!) {
          hideDMChannel(input: $input) {
            removedChannelId
            me {
              ...MessageRequestsView_me
            }
          }
        }
      `,
      variables: { input: { channelId } },
      updater(store, response) {
        const removedId = response?.hideDMChannel?.removedChannelId
        if (removedId) removeConversation(store, removedId)
      },
    }),
}
