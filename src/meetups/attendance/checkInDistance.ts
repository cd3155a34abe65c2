import { getDistanceKm } from '@/core/geo/distance'
import { parseLocationString } from '@/core/geo/locationText'
import type { CurrentLocation } from '@/location/position/CurrentLocationContext'

export const DEFAULT_CHECK_IN_DISTANCE_KM = 1

const FRESH_MS = 5000

/** Whether the device is near enough to a meetup. Without a position it is not. */
export async function canCheckInDistance(
  { getKnownPosition, getCurrentPosition }: CurrentLocation,
  meetupLocation: string,
  radiusMeters?: number | null,
): Promise<boolean> {
  const place = parseLocationString(meetupLocation)
  if (!Number.isFinite(place.latitude) || !Number.isFinite(place.longitude)) return false
  const known = getKnownPosition()
  const isFresh = known && Date.now() - known.timestamp < FRESH_MS
  const position = isFresh ? known : await getCurrentPosition()
  if (!position) return false
  const allowedKm = (radiusMeters ?? 0) / 1000 || DEFAULT_CHECK_IN_DISTANCE_KM
  return getDistanceKm(place, position.coords) <= allowedKm
}
