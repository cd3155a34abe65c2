import { getBoundsAroundPoint, type MapBounds } from '@/core/geo/bounds'
import { MAP_DEFAULT_CENTER } from '@/core/geo/mapDefaults'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import type { DevicePosition } from '@/location/position/CurrentLocationContext'

const POSITION_TIMEOUT_MS = 5 * TimeMs.SECOND
const RADIUS_METERS = 3000

/** The area around the person, or around the map's default centre if the device doesn't find its position in time. */
export async function findBounds(
  getCurrentPosition: () => Promise<Pick<DevicePosition, 'coords'> | undefined>,
): Promise<MapBounds> {
  const position = await Promise.race([getCurrentPosition(), delay(POSITION_TIMEOUT_MS)])
  const center = position && { lat: position.coords.latitude, lng: position.coords.longitude }
  return getBoundsAroundPoint(RADIUS_METERS, center ?? MAP_DEFAULT_CENTER)
}
