import { getDistanceKm } from '@/core/geo/distance'
import { parseLocationString } from '@/core/geo/locationText'
import { TimeMs } from '@/core/time/TimeMs'
import type { CurrentLocation } from '@/location/position/CurrentLocationContext'

export const DEFAULT_CHECK_IN_DISTANCE_KM = 1

const MAX_AGE_MS = 5 * TimeMs.SECOND

/** Whether the device is near enough to a meetup. Undefined if its position is unknown. */
export async function canCheckInDistance(
  { getCurrentPosition }: CurrentLocation,
  meetupLocation: string,
  radiusMeters?: number | null,
): Promise<boolean | undefined> {
  const place = parseLocationString(meetupLocation)
  if (!Number.isFinite(place.latitude) || !Number.isFinite(place.longitude)) return false
  const position = await getCurrentPosition(undefined, { maxAgeMs: MAX_AGE_MS, mayAsk: true })
  if (!position) return
  const allowedKm = (radiusMeters ?? 0) / 1000 || DEFAULT_CHECK_IN_DISTANCE_KM
  return getDistanceKm(place, position.coords) <= allowedKm
}
