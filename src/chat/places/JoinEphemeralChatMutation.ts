import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { JoinEphemeralChatMutation as Mutation } from '@/__generated__/JoinEphemeralChatMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { removeMember } from './ephemeralChatMembers'
import type { ChatToJoin } from './PoiChatContext'

export const JoinEphemeralChatMutation = {
  commit: (environment: Environment, { currentEphemeralChatId, ...input }: ChatToJoin) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation JoinEphemeralChatMutation($input: JoinEphemeralChatInput!) {
          joinEphemeralChat(input: $input) {
            me {
              id
              currentEphemeralChat {
                id
              }
            }
            ephemeralChat {
              id
              gameShortCode
              entityType
              entityId
              channelId
              lastClearTime
              channel {
                id
              }
              members {
                id
                username
                displayName
                isMyFriend
                avatarUrl
              }
            }
          }
        }
      `,
      variables: { input },
      updater(store, response) {
        const joined = response?.joinEphemeralChat
        if (joined && currentEphemeralChatId !== joined.ephemeralChat.id)
          removeMember(store, currentEphemeralChatId, joined.me.id)
      },
      rejectWith: 'error',
    }),
}
