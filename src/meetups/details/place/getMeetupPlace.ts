import { type LatLng, toLatLng } from '@/core/geo/LatLng'
import { parseLocationString } from '@/core/geo/locationText'

/** Where a meetup is. Null when it is nowhere yet, or nobody knows its coordinates. */
export const getMeetupPlace = (location: string | null | undefined): LatLng | null =>
  location ? toLatLng(parseLocationString(location)) : null
