import { EARTH_RADIUS_METERS, toDegrees, toRadians } from '@/core/geo/sphere'

/** The latitude this many metres farther north. */
export const latPlusMeter = (lat: number, meters: number): number =>
  lat + toDegrees(meters / EARTH_RADIUS_METERS)

/** The longitude this many metres farther east. */
export const lngPlusMeter = (lat: number, lng: number, meters: number): number =>
  lng + toDegrees(meters / (EARTH_RADIUS_METERS * Math.cos(toRadians(lat))))
