import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeleteMrlBeaconMutation as Mutation } from '@/__generated__/DeleteMrlBeaconMutation.graphql'
import { mutateInTurn } from '@/core/graphql/mutateInTurn'
import { BEACON_FIELDS, FLARE_TURN, putOut } from './gymBeacons'

export const DeleteMrlBeaconMutation = {
  /** Puts out the person's flare. The backend knows where it is. `dropId` is where the app has shown it. */
  commit: (environment: Environment, dropId: string) =>
    mutateInTurn<Mutation>(environment, {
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
      updater(store, response) {
        const beaconId = response?.deleteMRLBeacon?.deletedBeaconId
        if (beaconId) putOut(store, dropId, beaconId)
      },
      mustSucceed: true,
      pushedFields: BEACON_FIELDS,
      turn: FLARE_TURN,
    }),
}
