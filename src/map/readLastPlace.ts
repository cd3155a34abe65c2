import type { LatLng } from '@/core/geo/LatLng'
import { LocationStore } from '@/core/storage/LocationStore'

/** Where the device was when it was last found, be it on an earlier visit. Maps open there. */
export function readLastPlace(): LatLng {
  const { latitude, longitude } = LocationStore.getLocation()!.coords
  return { lat: latitude, lng: longitude }
}
