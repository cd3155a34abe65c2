import type { LatLng } from '@/core/geo/LatLng'

export interface PersonOnMap {
  /** Of the mark on the map: somebody can have two. */
  id: string
  name?: string | null
  avatarUrl?: string | null
  place: LatLng
}
