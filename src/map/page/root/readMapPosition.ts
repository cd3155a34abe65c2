import type { LatLng } from '@/core/geo/LatLng'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'

interface MapPosition {
  center?: LatLng
  zoom?: number
}

const isWithin = (value: number, limit: number) => value !== 0 && Math.abs(value) <= limit

/** What an address says about the map's position, as far as it is valid. A coordinate of 0 counts as missing. */
export function readMapPosition(search: string): MapPosition {
  const query = new URLSearchParams(search)
  const read = (key: string) => Number.parseFloat(query.get(key) ?? '')
  const lat = read(QueryKeys.map.lat)
  const lng = read(QueryKeys.map.lng)
  const zoom = read(QueryKeys.map.zoomLevel)
  return {
    center: isWithin(lat, 90) && isWithin(lng, 180) ? { lat, lng } : undefined,
    zoom: zoom > 0 ? zoom : undefined,
  }
}
