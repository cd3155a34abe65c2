import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { getPlaceById_Query } from '@/__generated__/getPlaceById_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import type { PickedLocation } from './PickedLocation'
import type { FoundPlace } from './searchPlaces'

/** Loads the coordinates of a search result. If the backend doesn't know them, only its name and address are used. */
export async function fetchPlace(
  environment: Environment,
  { placeId, name, description }: FoundPlace,
): Promise<PickedLocation> {
  const { place } = await fetchData<getPlaceById_Query>(
    environment,
    graphql`
      query getPlaceById_Query($placeId: ID!) {
        place(placeId: $placeId) {
          name
          placeId
          formattedAddress
          latitude
          longitude
        }
      }
    `,
    { placeId },
  )
  return {
    placeId,
    name: place?.name || name,
    formattedAddress: place?.formattedAddress ?? description,
    latitude: place?.latitude ?? null,
    longitude: place?.longitude ?? null,
  }
}
