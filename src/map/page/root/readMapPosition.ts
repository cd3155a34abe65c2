import type { LatLng } from '@/core/geo/LatLng'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'

interface MapPosition {
  center: LatLng
  zoom?: number
}

const isWithin = (value: number, limit: number) => value !== 0 && Math.abs(value) <= limit

/** The map's position in an address; null if it is missing or invalid. A coordinate of 0 counts as missing. */
export function readMapPosition(search: string): MapPosition | null {
  const query = new URLSearchParams(search)
  const read = (key: string) => Number.parseFloat(query.get(key) ?? '')
  const [lat, lng, zoom] = [QueryKeys.map.lat, QueryKeys.map.lng, QueryKeys.map.zoomLevel].map(read) as [
    number,
    number,
    number,
  ]
  if (!isWithin(lat, 90) || !isWithin(lng, 180)) return null
  return { center: { lat, lng }, zoom: zoom > 0 ? zoom : undefined }
}
