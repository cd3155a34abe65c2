import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  getMapObjectById_Query,
  getMapObjectById_Query$data,
} from '@/__generated__/getMapObjectById_Query.graphql'
import { commitPush } from '@/core/graphql/createGraphQLEnvironment'
import { fetchData } from '@/core/graphql/fetchData'

export type FetchedMapObject = getMapObjectById_Query$data['mapObjectsById'][number]

/**
 * Loads the latest data of map objects, bypassing every cache. Components that show them re-render. Rejects when the
 * request fails.
 */
export async function fetchMapObjectsById(
  environment: Environment,
  mapObjectIds: readonly string[],
): Promise<readonly FetchedMapObject[]> {
  const { mapObjectsById } = await fetchData<getMapObjectById_Query>(
    environment,
    graphql`
      query getMapObjectById_Query($mapObjectIds: [ID!]!) {
        mapObjectsById(ids: $mapObjectIds) {
          id
          mapObjectType
          post {
            id
          }
          event {
            id
          }
          ...ChannelMapObjects_mapObject
          ...MrlGymInfoCard_mapObject
        }
      }
    `,
    { mapObjectIds },
  )
  // The response cache still has the objects as they were, and would soon bring that back.
  commitPush(environment, ['mapObject'], () => {})
  return mapObjectsById
}
