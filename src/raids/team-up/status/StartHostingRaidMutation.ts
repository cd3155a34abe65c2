import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { StartHostingRaidMutation as Mutation } from '@/__generated__/StartHostingRaidMutation.graphql'
import { changeStatus } from './changeStatus'

/** Starts looking for others to play the raid of a gym with the person. */
export const StartHostingRaidMutation = {
  commit: (environment: Environment, mapObjectId: string) =>
    changeStatus<Mutation>(environment, {
      mutation: graphql`
        mutation StartHostingRaidMutation($input: StartHostingRaidInput!) {
          startHostingRaid(input: $input) {
            me {
              id
              mrlRaidLobbyStatus {
                ...TeamUpFragment_MrlRaidLobbyStatus
              }
            }
          }
        }
      `,
      variables: { input: { mapObjectId } },
      isDone: ({ member }) => member?.hostStatus === 'HOST',
    }),
}
