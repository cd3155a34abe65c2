import type { LatLng } from './LatLng'
import { EARTH_RADIUS_METERS, toDegrees, toRadians } from './sphere'
import { wrapLongitude } from './wrapLongitude'

/** The south-western and the north-eastern corner, in degrees. */
export interface MapBounds {
  sw: LatLng
  ne: LatLng
}

/** The backend takes these bounds to mean "everywhere". */
export const EMPTY_BOUNDS: MapBounds = { sw: { lat: 0, lng: 0 }, ne: { lat: 0, lng: 0 } }

/** The place at this distance from another one. The heading is in degrees, clockwise from north. */
function walk({ lat, lng }: LatLng, meters: number, heading: number): LatLng {
  const [latitude, direction, way] = [toRadians(lat), toRadians(heading), meters / EARTH_RADIUS_METERS]
  const sine = Math.sin(latitude) * Math.cos(way) + Math.cos(latitude) * Math.sin(way) * Math.cos(direction)
  const turn = Math.atan2(
    Math.sin(direction) * Math.sin(way) * Math.cos(latitude),
    Math.cos(way) - Math.sin(latitude) * sine,
  )
  return { lat: toDegrees(Math.asin(sine)), lng: wrapLongitude(lng + toDegrees(turn)) }
}

/** The box whose corners are `radiusMeters` away. Across the 180th meridian, its west is greater than its east. */
export const getBoundsAroundPoint = (radiusMeters: number, center: LatLng): MapBounds => ({
  sw: walk(center, radiusMeters, 225),
  ne: walk(center, radiusMeters, 45),
})

/** The smallest box around one or more places that are less than half the world apart. */
export function getBoundsOfPlaces(places: readonly LatLng[]): MapBounds {
  const latitudes = places.map(({ lat }) => lat)
  const start = places[0]!.lng
  const waysEast = places.map(({ lng }) => wrapLongitude(lng - start))
  return {
    sw: { lat: Math.min(...latitudes), lng: wrapLongitude(start + Math.min(...waysEast)) },
    ne: { lat: Math.max(...latitudes), lng: wrapLongitude(start + Math.max(...waysEast)) },
  }
}

/** The edges count as inside. */
export const isLocationInBounds = ({ lat, lng }: LatLng, { sw, ne }: MapBounds): boolean => {
  const isBetween = sw.lng <= ne.lng ? lng >= sw.lng && lng <= ne.lng : lng >= sw.lng || lng <= ne.lng
  return lat >= sw.lat && lat <= ne.lat && isBetween
}
