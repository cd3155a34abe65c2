import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { LeaveRaidQueueMutation as Mutation } from '@/__generated__/LeaveRaidQueueMutation.graphql'
import type { LatLng } from '@/core/geo/LatLng'
import { changeStatus } from './changeStatus'

/** Ends the person's wait, be it for a raid, for the others or as a host. */
export const LeaveRaidQueueMutation = {
  commit: (environment: Environment, location: LatLng) =>
    changeStatus<Mutation>(environment, {
      mutation: graphql`
        mutation LeaveRaidQueueMutation($location: LatLng!) {
          leaveRaidQueue {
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
      variables: { location },
      isDone: ({ queueing, lobby }) => !queueing && !lobby,
    }),
}
