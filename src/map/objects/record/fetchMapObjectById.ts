import { fetchQuery, graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { getMapObjectById_Query } from '@/__generated__/getMapObjectById_Query.graphql'

/** Asks the backend for one object, whatever the app knows of it. All that shows it is drawn anew. */
export async function fetchMapObjectById(environment: Environment, mapObjectId: string) {
  const data = await fetchQuery<getMapObjectById_Query>(
    environment,
    graphql`
      query getMapObjectById_Query($mapObjectIds: [ID!]!) {
        mapObjectsById(ids: $mapObjectIds) {
          id
          mapObjectType
          ...MapObjectMarkerRenderer_mapObject
        }
      }
    `,
    { mapObjectIds: [mapObjectId] },
    { networkCacheConfig: { force: true } },
  ).toPromise()
  return data?.mapObjectsById.find(({ id }) => id === mapObjectId) ?? null
}
