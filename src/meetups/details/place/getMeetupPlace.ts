import { type LatLng, toLatLng } from '@/core/geo/LatLng'
import { parseLocationString } from '@/core/geo/locationText'

/** The coordinates of a meetup. Null if it has no place yet, or a place without coordinates. */
export const getMeetupPlace = (location: string | null | undefined): LatLng | null =>
  location ? toLatLng(parseLocationString(location)) : null
