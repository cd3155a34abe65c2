import type { Location } from './LatLng'
import { EARTH_RADIUS_METERS, toRadians } from './sphere'

/** As the crow flies. 0 if one of the places is unknown. */
export function getDistanceMeters(from: Location, to: Location): number {
  const degrees = [from.latitude, to.latitude, from.longitude, to.longitude]
  if (degrees.some((value) => value === null || value === undefined)) return 0
  const [fromLat, toLat, fromLng, toLng] = degrees.map((value) => toRadians(value!)) as [
    number,
    number,
    number,
    number,
  ]
  const haversine =
    Math.sin((toLat - fromLat) / 2) ** 2 +
    Math.cos(fromLat) * Math.cos(toLat) * Math.sin((toLng - fromLng) / 2) ** 2
  // For places on opposite sides of the earth, rounding can push the root above 1, where `asin` gives NaN.
  return 2 * EARTH_RADIUS_METERS * Math.asin(Math.min(Math.sqrt(haversine), 1))
}

/** Rounded to two decimals. */
export const getDistanceKm = (from: Location, to: Location): number =>
  Math.round(getDistanceMeters(from, to) / 10) / 100
