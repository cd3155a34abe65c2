import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { JoinEphemeralChatMutation as Mutation } from '@/__generated__/JoinEphemeralChatMutation.graphql'
import { mutateInTurn } from '@/core/graphql/mutateInTurn'
import type { ChatToJoin } from '../PoiChatContext'
import { EPHEMERAL_CHAT_TURN, leaveFormerChat } from './leaveFormerChat'

export const JoinEphemeralChatMutation = {
  commit: (
    environment: Environment,
    { gameShortCode, entityType, entityId, currentEphemeralChatId }: ChatToJoin,
  ) =>
    mutateInTurn<Mutation>(environment, {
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
      variables: { input: { gameShortCode, entityType, entityId } },
      updater(store, response) {
        const joined = response?.joinEphemeralChat
        if (!joined) return
        leaveFormerChat(environment, store, joined.me.id, currentEphemeralChatId, joined.ephemeralChat.id)
      },
      rejectWith: 'error',
      turn: EPHEMERAL_CHAT_TURN,
    }),
}
