import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { JoinRaidLobbyMutation as Mutation } from '@/__generated__/JoinRaidLobbyMutation.graphql'
import { changeStatus } from './changeStatus'

/** A joiner accepts the raid that they were offered, or its host accepts all joiners. */
export const JoinRaidLobbyMutation = {
  commit: (environment: Environment, lobbyId: string) =>
    changeStatus<Mutation>(environment, {
      mutation: graphql`
        mutation JoinRaidLobbyMutation($input: JoinRaidLobbyInput!) {
          joinRaidLobby(input: $input) {
            me {
              id
              mrlRaidLobbyStatus {
                ...TeamUpFragment_MrlRaidLobbyStatus
              }
            }
          }
        }
      `,
      variables: { input: { lobbyId } },
      isDone: ({ lobby, member }) => lobby?.id === lobbyId && member?.accepted === true,
    }),
}
