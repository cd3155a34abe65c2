import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { LeaveGroupDMChannelMutation as Mutation } from '@/__generated__/LeaveGroupDMChannelMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { removeConversation } from '../list/conversationList'

export const LeaveGroupDMChannelMutation = {
  /** Takes the person out of a group conversation, and removes it from their lists. It can be sent again. */
  commit: (environment: Environment, channelId: string) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation LeaveGroupDMChannelMutation($input: LeaveGroupDMChannelInput!) {
          leaveGroupDMChannel(input: $input) {
            removedChannelId
            me {
              ...MessageRequestsView_me
            }
          }
        }
      `,
      variables: { input: { channelId } },
      updater(store, response) {
        const removedId = response?.leaveGroupDMChannel?.removedChannelId
        if (removedId) removeConversation(store, removedId)
      },
    }),
}
