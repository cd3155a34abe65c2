import { getDistanceKm } from '@/core/geo/distance'
import { parseLocationString } from '@/core/geo/locationText'
import { TimeMs } from '@/core/time/TimeMs'
import type { CurrentLocation, DevicePosition } from '@/location/position/CurrentLocationContext'

export const DEFAULT_CHECK_IN_DISTANCE_KM = 1

const MAX_AGE_MS = 5 * TimeMs.SECOND

/** Whether people share only their approximate location, which can be kilometres off. iPhones give no other sign. */
const isApproximate = (position?: DevicePosition) => (position?.accuracy ?? 0) > 500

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
  const allowedKm = (radiusMeters ?? 0) / 1000 || DEFAULT_CHECK_IN_DISTANCE_KM
  const distanceKm = getDistanceKm(place, position.coords)
  if (distanceKm <= allowedKm) return 'near'
  return isApproximate(position) && distanceKm - position.accuracy! / 1000 <= allowedKm ? 'unclear' : 'far'
}
