import { getDistanceKm } from '@/core/geo/distance'
import { type Location, toLatLng } from '@/core/geo/LatLng'

/** For sorting: anything without a known place comes last. */
export const getKilometersAway = (place: Location | null | undefined, here: Location | undefined): number =>
  here && toLatLng(place) ? getDistanceKm(place!, here) : Number.POSITIVE_INFINITY
