import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { getPlacesByName_Query } from '@/__generated__/getPlacesByName_Query.graphql'
import type { Location } from '@/core/geo/LatLng'
import { fetchData } from '@/core/graphql/fetchData'

const RADIUS_METERS = 5000

/** Finds places whose names contain the text, around the device if its position is known. */
export async function searchPlaces(
  environment: Environment,
  searchText: string,
  device: Location | undefined,
  signal: AbortSignal,
) {
  const { placesSummarySearch } = await fetchData<getPlacesByName_Query>(
    environment,
    graphql`
      query getPlacesByName_Query($input: PlacesSearchInput!) {
        placesSummarySearch(input: $input) {
          placeId
          name
          description
        }
      }
    `,
    {
      input: {
        searchText,
        radius: RADIUS_METERS,
        location: device ? `[${device.longitude},${device.latitude}]` : '',
      },
    },
    { signal },
  )
  return placesSummarySearch
}

export type FoundPlace = Awaited<ReturnType<typeof searchPlaces>>[number]
