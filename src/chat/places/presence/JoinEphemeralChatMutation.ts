import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { JoinEphemeralChatMutation as Mutation } from '@/__generated__/JoinEphemeralChatMutation.graphql'
import { mutateInTurn } from '@/core/graphql/mutateInTurn'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
import type { ChatToJoin } from '../PoiChatContext'
import { addMember } from '../players/ephemeralChatMembers'
import { fetchPresence } from './fetchPresence'
import { EPHEMERAL_CHAT_TURN, leaveFormerChat } from './leaveFormerChat'

export const JoinEphemeralChatMutation = {
  commit: (
    environment: Environment,
    { gameShortCode, entityType, entityId, currentEphemeralChatId }: ChatToJoin,
  ) => {
    const answer = mutateInTurn<Mutation>(environment, {
      mutation: graphql`
        mutation JoinEphemeralChatMutation($input: JoinEphemeralChatInput!) {
          joinEphemeralChat(input: $input) {
            me {
              id
              username
              displayName
              isMyFriend
              avatarUrl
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
            }
          }
        }
      `,
      variables: { input: { gameShortCode, entityType, entityId } },
      updater(store, response) {
        const joined = response?.joinEphemeralChat
        if (!joined) return
        const { me, ephemeralChat } = joined
        leaveFormerChat(environment, store, me.id, currentEphemeralChatId, ephemeralChat.id)
        // The answer doesn't list the others, because pushes may have reported newer changes.
        const chat = store.get(ephemeralChat.id)!
        if (chat.getLinkedRecords('members')) addMember(chat, store.get(me.id)!)
      },
      rejectWith: 'error',
      turn: EPHEMERAL_CHAT_TURN,
    })
    return verifyOnFailure(environment, answer, async () => (await fetchPresence(environment)) === entityId)
  },
}
