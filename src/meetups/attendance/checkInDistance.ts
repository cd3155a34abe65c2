import { getDistanceKm } from '@/core/geo/distance'
import { parseLocationString } from '@/core/geo/locationText'
import { TimeMs } from '@/core/time/TimeMs'
import { isApproximate, mayBeNearer } from '@/location/position/approximatePosition'
import type { CurrentLocation } from '@/location/position/CurrentLocationContext'

export const DEFAULT_CHECK_IN_DISTANCE_KM = 1

/** How near people have to come. A live event can set another radius for its meetups. */
export const getCheckInDistanceKm = (radiusMeters?: number | null): number =>
  (radiusMeters ?? 0) / 1000 || DEFAULT_CHECK_IN_DISTANCE_KM

const MAX_AGE_MS = 5 * TimeMs.SECOND

/** "unclear": the device only knows roughly where it is, and may be near enough. */
export type CheckInDistance = 'near' | 'far' | 'unclear' | 'unknown'

/** Whether the device is near enough to a meetup. */
export async function canCheckInDistance(
  { getCurrentPosition, getKnownPosition }: CurrentLocation,
  meetupLocation: string,
  radiusMeters?: number | null,
): Promise<CheckInDistance> {
  const place = parseLocationString(meetupLocation)
  if (!Number.isFinite(place.latitude) || !Number.isFinite(place.longitude)) return 'far'
  // Android can ask people for their precise location.
  const maxAgeMs = isApproximate(getKnownPosition()) ? 0 : MAX_AGE_MS
  const position = await getCurrentPosition(undefined, { maxAgeMs, mayAsk: true })
  if (!position) return 'unknown'
  const allowedKm = getCheckInDistanceKm(radiusMeters)
  const distanceKm = getDistanceKm(place, position.coords)
  if (distanceKm <= allowedKm) return 'near'
  return mayBeNearer(position, distanceKm, allowedKm) ? 'unclear' : 'far'
}
