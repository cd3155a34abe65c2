import { fetchQuery, graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  getMapObjectById_Query,
  getMapObjectById_Query$data,
} from '@/__generated__/getMapObjectById_Query.graphql'

export type FetchedMapObject = getMapObjectById_Query$data['mapObjectsById'][number]

/**
 * Asks the backend for a map object as it is now, past every cache. Whatever draws the object draws it anew. Null when
 * there is none by this id; rejects when the request fails.
 */
export async function fetchMapObjectById(
  environment: Environment,
  mapObjectId: string,
): Promise<FetchedMapObject | null> {
  const data = await fetchQuery<getMapObjectById_Query>(
    environment,
    graphql`
      query getMapObjectById_Query($mapObjectIds: [ID!]!) {
        mapObjectsById(ids: $mapObjectIds) {
          id
          mapObjectType
          ...ChannelMapObjects_mapObject
          ...MrlGymInfoCard_mapObject
        }
      }
    `,
    { mapObjectIds: [mapObjectId] },
    { fetchPolicy: 'network-only', networkCacheConfig: { force: true } },
  ).toPromise()
  return data?.mapObjectsById.find(({ id }) => id === mapObjectId) ?? null
}
