import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeclineMessageRequestMutation as Mutation } from '@/__generated__/DeclineMessageRequestMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { updateMessageAndMentionCounts } from '../conversation/updateMessageAndMentionCounts'

export const DeclineMessageRequestMutation = {
  /** Declines the conversation, whose unread messages no longer count. It can be sent again. */
  commit: (environment: Environment, messageRequestId: string, channelId: string) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation DeclineMessageRequestMutation($input: DeclineMessageRequestInput!) {
          declineMessageRequest(input: $input) {
            unreadDirectMessagesCount
            unreadMentionsCount
            me {
              ...MessageRequestsView_me
            }
          }
        }
      `,
      variables: { input: { messageRequestId } },
      pushedFields: ['unreadDirectMessagesCount', 'unreadMentionsCount'],
      updater: (store, response) =>
        response?.declineMessageRequest &&
        updateMessageAndMentionCounts(store, response.declineMessageRequest, channelId),
    }),
}
