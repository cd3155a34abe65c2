import { getDistanceKm } from '@/core/geo/distance'
import { type Location, toLatLng } from '@/core/geo/LatLng'
import { useCurrentPosition } from './CurrentLocationContext'

/** How far the device is from a place. Undefined if either position is unknown. */
export function useDistanceKm(location: Location | null | undefined): number | undefined {
  const position = useCurrentPosition()
  return toLatLng(location) && position ? getDistanceKm(location!, position.coords) : undefined
}
