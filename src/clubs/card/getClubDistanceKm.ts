import { getDistanceKm } from '@/core/geo/distance'
import type { Location } from '@/core/geo/LatLng'
import { toLatLng } from '@/core/geo/LatLng'
import { parseLocationString } from '@/core/geo/locationText'
import type { DevicePosition } from '@/location/position/CurrentLocationContext'

export interface PlacedClub {
  readonly place?: Location | null
  /** The longitude and latitude, as a string. */
  readonly location?: string | null
}

/** How far the device is from a club. Undefined if either position is unknown or can't be read. */
export function getClubDistanceKm(
  { place, location }: PlacedClub,
  position: DevicePosition | undefined,
): number | undefined {
  const known = [place, parseLocationString(location ?? '')].find(toLatLng)
  return known && position ? getDistanceKm(known, position.coords) : undefined
}
