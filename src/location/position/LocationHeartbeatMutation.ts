import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { LocationHeartbeatMutation as Mutation } from '@/__generated__/LocationHeartbeatMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import type { DevicePosition } from './CurrentLocationContext'

/** Tells the backend where the person is, and when the day begins there. */
export const LocationHeartbeatMutation = {
  commit: (environment: Environment, { latitude, longitude }: DevicePosition['coords']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation LocationHeartbeatMutation($input: LocationHeartbeatInput!) {
          locationHeartbeat(input: $input) {
            success
            me {
              location
              id
            }
          }
        }
      `,
      variables: {
        input: {
          location: `[${longitude}, ${latitude}]`,
          timezone: Intl.DateTimeFormat().resolvedOptions().timeZone || undefined,
        },
      },
      disableMutationInvalidation: true,
    }),
}
