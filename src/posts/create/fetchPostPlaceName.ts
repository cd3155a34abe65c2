import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { PostCreationForm_Geocode_Query } from '@/__generated__/PostCreationForm_Geocode_Query.graphql'
import type { LatLng } from '@/core/geo/LatLng'
import { fetchData } from '@/core/graphql/fetchData'
import { fetchNativePlaceName } from '@/map/place-names/fetchNativePlaceName'
import { formatPlaceName } from '@/map/place-names/formatPlaceName'

/** The short name of a post's place, or an empty text if there is none. Rejects if the backend does not answer. */
export async function fetchPostPlaceName(environment: Environment, place: LatLng): Promise<string> {
  const nativeName = await fetchNativePlaceName(place).catch(() => '')
  if (nativeName) return nativeName
  const { reverseGeocode } = await fetchData<PostCreationForm_Geocode_Query>(
    environment,
    graphql`
      query PostCreationForm_Geocode_Query($location: LatLng!) {
        reverseGeocode(input: { location: $location }) {
          reverseGeocode {
            cityShort
            cityLong
            adminShort
            adminLong
            countryShort
            countryLong
          }
        }
      }
    `,
    { location: place },
    { force: false },
  )
  return formatPlaceName(reverseGeocode?.reverseGeocode ?? {})
}
