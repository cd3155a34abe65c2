import { toLatLng } from '@/core/geo/LatLng'
import { formatCoordinates } from '@/core/geo/locationText'
import type { PickedLocation } from './PickedLocation'

/** What is known about a place, without repeating anything: its name first, then its address and coordinates. */
export function getLocationLines(location: PickedLocation | undefined): string[] {
  const point = toLatLng(location)
  const lines = [location?.name, location?.formattedAddress, point && formatCoordinates(point)]
  return [...new Set(lines.flatMap((line) => line || []))]
}
