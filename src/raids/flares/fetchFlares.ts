import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { fetchFlares_Query } from '@/__generated__/fetchFlares_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/** Asks where the person's flare burns, if they have one, and updates the flares of these gyms. */
export async function fetchFlares(environment: Environment, gymIds: readonly string[]) {
  const { me } = await fetchData<fetchFlares_Query>(
    environment,
    graphql`
      query fetchFlares_Query($gymIds: [ID!]!) {
        me {
          id
          mrlBeacon {
            id
            dropId
            createdAt
            expiresAt
          }
        }
        mapObjectsById(ids: $gymIds) {
          id
          mrlGym {
            beacons {
              id
              dropId
              createdAt
              expiresAt
              user {
                id
              }
            }
          }
        }
      }
    `,
    { gymIds },
  )
  return me!.mrlBeacon
}
