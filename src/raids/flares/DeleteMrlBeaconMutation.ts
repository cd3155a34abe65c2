import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeleteMrlBeaconMutation as Mutation } from '@/__generated__/DeleteMrlBeaconMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** Puts the person's flare out, wherever it is. */
export const DeleteMrlBeaconMutation = {
  commit: (environment: Environment) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation DeleteMrlBeaconMutation {
          deleteMRLBeacon {
            success
            deletedBeaconId
            me {
              id
              mrlBeacon {
                id
              }
            }
          }
        }
      `,
      variables: {},
      mustSucceed: true,
    }),
}
