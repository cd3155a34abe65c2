import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { LeaveRaidLobbyMutation as Mutation } from '@/__generated__/LeaveRaidLobbyMutation.graphql'
import { changeStatus } from './changeStatus'

/** The person does not play with this group. Whoever has not accepted yet waits for another offer. */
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
