/** A place, in degrees. */
export interface LatLng {
  lat: number
  lng: number
}

/** A place as the backend and the device give it, in degrees. The backend may not know it. */
export interface Location {
  latitude?: number | null
  longitude?: number | null
}

/** The backend writes 0 for a coordinate that it does not know. */
export const toLatLng = (location: Location | null | undefined): LatLng | null =>
  location?.latitude && location.longitude ? { lat: location.latitude, lng: location.longitude } : null
