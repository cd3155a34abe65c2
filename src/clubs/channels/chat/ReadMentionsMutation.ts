import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ReadMentionsMutation as Mutation } from '@/__generated__/ReadMentionsMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { decrementMentionCount } from '../unseen/decrementMentionCount'

export const ReadMentionsMutation = {
  /** Call this when the person has seen where a text channel mentions them. A push tells their other devices. */
  commit: (environment: Environment, channelId: string) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation ReadMentionsMutation($input: ReadMentionsInput!) {
          readMentions(input: $input) {
            success
          }
        }
      `,
      variables: { input: { channelId } },
      pushedFields: ['unreadMentionsCount'],
      rejectWith: 'error',
      updater: (store, response) => response?.readMentions && decrementMentionCount(store, channelId),
    }),
}
