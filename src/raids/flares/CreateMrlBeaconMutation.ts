import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CreateMrlBeaconMutation as Mutation } from '@/__generated__/CreateMrlBeaconMutation.graphql'
import type { LatLng } from '@/core/geo/LatLng'
import { mutate } from '@/core/graphql/mutate'

interface Input {
  /** The map object of the gym. */
  dropId: string
  location: LatLng
}

/** Puts the person's flare there, and out wherever it was. */
export const CreateMrlBeaconMutation = {
  commit: (environment: Environment, input: Input) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CreateMrlBeaconMutation($input: CreateMRLBeaconInput!) {
          createMRLBeacon(input: $input) {
            id
            user {
              id
              mrlBeacon {
                id
                dropId
                createdAt
                expiresAt
              }
            }
          }
        }
      `,
      variables: { input },
    }),
}
