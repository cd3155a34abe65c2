import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ReadDirectMessageMutation as Mutation } from '@/__generated__/ReadDirectMessageMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { updateMessageAndMentionCounts } from './updateMessageAndMentionCounts'

export const ReadDirectMessageMutation = {
  /** The person has seen all of a conversation. */
  commit: (environment: Environment, channelId: string) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation ReadDirectMessageMutation($input: ReadDirectMessageInput!) {
          readDirectMessage(input: $input) {
            success
            unreadDirectMessagesCount
            unreadMentionsCount
          }
        }
      `,
      variables: { input: { channelId } },
      pushedFields: ['unreadDirectMessagesCount', 'unreadMentionsCount'],
      rejectWith: 'error',
      updater: (store, response) =>
        response?.readDirectMessage &&
        updateMessageAndMentionCounts(store, response.readDirectMessage, channelId),
    }),
}
