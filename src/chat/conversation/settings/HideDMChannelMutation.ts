import { graphql } from 'react-relay'
import { ConnectionHandler, type Environment } from 'relay-runtime'
import type { HideDMChannelMutation as Mutation } from '@/__generated__/HideDMChannelMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { getConversationListId } from '../../list/getConversationListId'

export const HideDMChannelMutation = {
  /** Takes a conversation between two people out of the person's lists. It can be sent again. */
  commit: (environment: Environment, channelId: string) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation HideDMChannelMutation($input: HideDMChannelInput!) {
          hideDMChannel(input: $input) {
            removedChannelId
            me {
              id
            }
          }
        }
      `,
      variables: { input: { channelId } },
      updater(store, response) {
        const { removedChannelId, me } = response?.hideDMChannel ?? {}
        if (!removedChannelId || !me) return
        const list = store.get(getConversationListId(me.id))
        if (list) ConnectionHandler.deleteNode(list, removedChannelId)
      },
    }),
}
