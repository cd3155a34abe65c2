import { getDistanceMeters } from '@/core/geo/distance'
import { type Location, toLatLng } from '@/core/geo/LatLng'

interface LiveEventArea {
  readonly location?: Location | null
  readonly restrictTaggingByLocation?: boolean | null
  readonly geofenceRadiusMeters?: number | null
}

/** Some live events can only be selected for meetups near them. */
export function isQuillmarLiveEventDisabled(
  { location, restrictTaggingByLocation, geofenceRadiusMeters }: LiveEventArea,
  meetupLocation: Location | undefined,
): boolean {
  if (!restrictTaggingByLocation || !toLatLng(location)) return false
  return (
    !toLatLng(meetupLocation) || getDistanceMeters(meetupLocation!, location!) > (geofenceRadiusMeters ?? 0)
  )
}
