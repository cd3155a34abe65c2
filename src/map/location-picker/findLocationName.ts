import type { Environment } from 'relay-runtime'
import { toLatLng } from '@/core/geo/LatLng'
import { formatCoordinates } from '@/core/geo/locationText'
import { logError } from '@/core/reporting/logError'
import { fetchLocationDisplayName } from '../place-names/fetchLocationDisplayName'
import type { PickedLocation } from './PickedLocation'

/**
 * Looks up the name of a place that was tapped on the map and saved before its name had loaded. Resolves to null if it
 * already has a name, or if none is known.
 */
export async function findLocationName(
  environment: Environment,
  location: PickedLocation,
): Promise<PickedLocation | null> {
  const point = toLatLng(location)
  if (!point || location.formattedAddress || location.name !== formatCoordinates(point)) return null
  const name = await fetchLocationDisplayName(environment, point).catch((error) => {
    logError('fetchLocationDisplayName', 'findLocationName', 'LocationPicker', error)
    return ''
  })
  return name ? { ...location, name, formattedAddress: name } : null
}
