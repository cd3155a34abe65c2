import type { LatLng } from '@/core/geo/LatLng'
import { LocationStore } from '@/core/storage/LocationStore'

/** Where the device was last found, even if that was on an earlier visit. Maps open there. */
export function readLastPlace(): LatLng {
  const { latitude, longitude } = LocationStore.getLocation()!.coords
  return { lat: latitude, lng: longitude }
}
