import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { JoinRaidQueueMutation as Mutation } from '@/__generated__/JoinRaidQueueMutation.graphql'
import type { LatLng } from '@/core/geo/LatLng'
import { changeStatus } from './changeStatus'

/** Puts the person into the queue for a raid that somebody else hosts. */
export const JoinRaidQueueMutation = {
  commit: (environment: Environment, location: LatLng) =>
    changeStatus<Mutation>(environment, {
      mutation: graphql`
        mutation JoinRaidQueueMutation($input: JoinRaidQueueInput!, $location: LatLng!) {
          joinRaidQueue(input: $input) {
            me {
              id
              mrlRaidLobbyStatus {
                ...TeamUpFragment_MrlRaidLobbyStatus
              }
            }
            mrlTeamUpActivity {
              joinersInQueueByRadius(location: $location)
            }
          }
        }
      `,
      variables: { input: { location }, location },
      isDone: ({ queueing, lobby }) => queueing || Boolean(lobby),
    }),
}
