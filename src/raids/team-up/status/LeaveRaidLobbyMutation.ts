import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { LeaveRaidLobbyMutation as Mutation } from '@/__generated__/LeaveRaidLobbyMutation.graphql'
import { changeStatus } from './changeStatus'

/** Takes the person out of this group. If they have not accepted yet, they wait for another offer. */
export const LeaveRaidLobbyMutation = {
  commit: (environment: Environment, lobbyId: string) =>
    changeStatus<Mutation>(environment, {
      mutation: graphql`
        mutation LeaveRaidLobbyMutation {
          leaveRaidLobby {
            me {
              id
              mrlRaidLobbyStatus {
                ...TeamUpFragment_MrlRaidLobbyStatus
              }
            }
          }
        }
      `,
      variables: {},
      isDone: ({ lobby }) => lobby?.id !== lobbyId,
    }),
}
