import type { LatLng } from '@/core/geo/LatLng'
import { formatPlaceName } from './formatPlaceName'
import { nativeReverseGeocode } from './nativeReverseGeocode'
import { toPlaceNameParts } from './toPlaceNameParts'

/** The short name that the phone itself knows for a place. Empty outside of the phone app, or if it knows none. */
export async function fetchNativePlaceName(place: LatLng): Promise<string> {
  const address = await nativeReverseGeocode(place)
  return address ? formatPlaceName(toPlaceNameParts(address)) : ''
}
