import { getBoundsAroundPoint, type MapBounds } from '@/core/geo/bounds'
import { MAP_DEFAULT_CENTER } from '@/core/geo/mapDefaults'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import type { CurrentLocation } from '@/location/position/CurrentLocationContext'

const POSITION_TIMEOUT_MS = 5 * TimeMs.SECOND
const RADIUS_METERS = 3000

/** The surroundings of the person, or of the map's usual centre when the device does not soon say where it is. */
export async function findBounds(
  getCurrentPosition: CurrentLocation['getCurrentPosition'],
): Promise<MapBounds> {
  const position = await Promise.race([getCurrentPosition(), delay(POSITION_TIMEOUT_MS)])
  const center = position && { lat: position.coords.latitude, lng: position.coords.longitude }
  return getBoundsAroundPoint(RADIUS_METERS, center ?? MAP_DEFAULT_CENTER)
}
