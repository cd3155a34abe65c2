import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { LeaveEphemeralChatMutation as Mutation } from '@/__generated__/LeaveEphemeralChatMutation.graphql'
import { mutateInTurn } from '@/core/graphql/mutateInTurn'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
import { fetchPresence } from './fetchPresence'
import { EPHEMERAL_CHAT_TURN, leaveFormerChat } from './leaveFormerChat'

/** Takes the person out of their chat. The backend knows which one that is. */
export const LeaveEphemeralChatMutation = {
  commit: (environment: Environment, currentEphemeralChatId: string) => {
    const answer = mutateInTurn<Mutation>(environment, {
      mutation: graphql`
        mutation LeaveEphemeralChatMutation {
          leaveEphemeralChat {
            me {
              id
              currentEphemeralChat {
                id
              }
            }
            success
          }
        }
      `,
      variables: {},
      updater(store, response) {
        const left = response?.leaveEphemeralChat
        if (left?.success) leaveFormerChat(environment, store, left.me.id, currentEphemeralChatId)
      },
      mustSucceed: true,
      rejectWith: 'error',
      turn: EPHEMERAL_CHAT_TURN,
    })
    return verifyOnFailure(environment, answer, async () => (await fetchPresence(environment)) === undefined)
  },
}
