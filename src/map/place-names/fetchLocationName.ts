import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { fetchLocationName_Geocode_Query } from '@/__generated__/fetchLocationName_Geocode_Query.graphql'
import type { LatLng } from '@/core/geo/LatLng'
import { fetchData } from '@/core/graphql/fetchData'
import { logFailure } from '@/core/graphql/logFailure'

/** The backend's name for a place, if it knows one and answers. */
export const fetchLocationName = (environment: Environment, { lat, lng }: LatLng) =>
  fetchData<fetchLocationName_Geocode_Query>(
    environment,
    graphql`
      query fetchLocationName_Geocode_Query($location: LatLng!) {
        reverseGeocode(input: { location: $location }) {
          reverseGeocode {
            cityShort
            cityLong
            adminShort
            adminLong
            countryShort
            countryLong
            label
          }
        }
      }
    `,
    { location: { lat, lng } },
  )
    .then(({ reverseGeocode }) => reverseGeocode?.reverseGeocode)
    .catch((error: Error) => logFailure('fetchLocationName_Geocode_Query', error))
