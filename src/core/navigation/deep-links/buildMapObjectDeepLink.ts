import type { Location } from '../../geo/LatLng'
import { toLatLng } from '../../geo/LatLng'
import { mergeQuery } from '../../url/query'
import { buildAppDeepLink, type LinkPreview } from './buildAppDeepLink'

interface SharedObject {
  mapObjectId: string
  /** Where the map opens. Without a place, the link only opens the app. */
  location: Location | null | undefined
  /** The game in whose channel the map finds the object; empty for any. */
  game: string
}

/** Opens the map at one of its objects. */
export function buildMapObjectDeepLink(
  { mapObjectId, location, game }: SharedObject,
  preview?: LinkPreview,
): string {
  const place = toLatLng(location)
  const search = place && mergeQuery({ r: 'map', lat: place.lat, lng: place.lng, m: mapObjectId, g: game })
  return buildAppDeepLink(search ?? '', preview)
}
