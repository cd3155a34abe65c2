import type { LatLng } from '@/core/geo/LatLng'

export interface PersonOnMap {
  /** The id of the marker, not of the person, who can have two markers. */
  id: string
  name?: string | null
  avatarUrl?: string | null
  place: LatLng
}
