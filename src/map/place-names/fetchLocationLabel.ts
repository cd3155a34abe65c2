import type { Environment } from 'relay-runtime'
import type { LatLng } from '@/core/geo/LatLng'
import { fetchLocationName } from './fetchLocationName'

/** The full name of a place, as the backend writes it. Empty if it is unknown. */
export const fetchLocationLabel = async (environment: Environment, place: LatLng): Promise<string> =>
  (await fetchLocationName(environment, place))?.label ?? ''
