import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CreateMrlBeaconMutation as Mutation } from '@/__generated__/CreateMrlBeaconMutation.graphql'
import type { LatLng } from '@/core/geo/LatLng'
import { mutateInTurn } from '@/core/graphql/mutateInTurn'
import { addToGym, BEACON_FIELDS, FLARE_TURN, putOut } from './gymBeacons'

interface Input {
  /** The map object of the gym. */
  dropId: string
  location: LatLng
  /** The flare that this puts out. */
  currentUsersBeacon: { readonly id: string; readonly dropId: string } | null | undefined
}

/** Lights the person's flare at a gym, and puts it out wherever it was. */
export const CreateMrlBeaconMutation = {
  commit: (environment: Environment, { currentUsersBeacon: former, ...input }: Input) =>
    mutateInTurn<Mutation>(environment, {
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
      updater(store) {
        const user = store.getRootField('createMRLBeacon')?.getLinkedRecord('user')
        const beacon = user?.getLinkedRecord('mrlBeacon')
        if (!user || !beacon) return
        if (former) putOut(store, former.dropId, former.id)
        addToGym(store, input.dropId, beacon.setLinkedRecord(user, 'user'))
      },
      pushedFields: BEACON_FIELDS,
      turn: FLARE_TURN,
    }),
}
