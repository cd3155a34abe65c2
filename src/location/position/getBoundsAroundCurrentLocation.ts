import { getBoundsAroundPoint, type MapBounds } from '@/core/geo/bounds'
import { boundsToCoordinateStrings } from '@/core/geo/locationText'
import type { CurrentLocation } from './CurrentLocationContext'

/** A box that contains no place. `EMPTY_BOUNDS` won't do, as the backend takes it to mean everywhere. */
const NOWHERE: MapBounds = { sw: { lat: 1, lng: 180 }, ne: { lat: -1, lng: -180 } }

/**
 * The box around the device in which lists look for what is near. Its corners are `radiusMeters` away. Any known
 * position will do, however old; without one, the device is asked. If it doesn't know either, nothing is near.
 */
export async function getBoundsAroundCurrentLocation(
  radiusMeters: number,
  { getKnownPosition, getCurrentPosition }: CurrentLocation,
  mayAsk = false,
): Promise<MapBounds> {
  const position = getKnownPosition() ?? (await getCurrentPosition(undefined, { mayAsk }))
  if (!position) return NOWHERE
  const { latitude, longitude } = position.coords
  return getBoundsAroundPoint(radiusMeters, { lat: latitude, lng: longitude })
}

/** The same box, for queries that want its corners as strings. */
export const getBoundStringsAroundCurrentLocation = async (
  ...args: Parameters<typeof getBoundsAroundCurrentLocation>
) => boundsToCoordinateStrings(await getBoundsAroundCurrentLocation(...args))
