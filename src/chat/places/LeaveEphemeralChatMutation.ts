import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { LeaveEphemeralChatMutation as Mutation } from '@/__generated__/LeaveEphemeralChatMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { removeMember } from './ephemeralChatMembers'

/** The backend knows in which chat the person is. */
export const LeaveEphemeralChatMutation = {
  commit: (environment: Environment, currentEphemeralChatId: string) =>
    mutate<Mutation>(environment, {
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
        if (left?.success) removeMember(store, currentEphemeralChatId, left.me.id)
      },
      mustSucceed: true,
      rejectWith: 'error',
    }),
}
