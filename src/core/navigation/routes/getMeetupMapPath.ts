import { toLatLng } from '../../geo/LatLng'
import { parseLocationString } from '../../geo/locationText'
import { getMapObjectPath } from './mapObjectPaths'

export interface PlacedMeetup {
  readonly game: string | null | undefined
  /** Latitude and longitude as one text. */
  readonly location: string | null | undefined
  readonly mapObjectId: string | null | undefined
}

/** Selects a meetup on the map. Null if it has no place. */
export function getMeetupMapPath({ game, location, mapObjectId }: PlacedMeetup): string | null {
  const place = toLatLng(parseLocationString(location ?? ''))
  return place && getMapObjectPath(String(place.lat), String(place.lng), mapObjectId, game)
}
