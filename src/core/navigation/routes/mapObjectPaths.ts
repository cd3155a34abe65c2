import { type LatLng, toLatLng } from '../../geo/LatLng'
import { parseLocationString } from '../../geo/locationText'
import { mergeQuery } from '../../url/query'
import { encodeActionData } from '../url-actions/actionData'
import { QueryKeys } from './QueryKeys'
import { ActivityCenterRoutes } from './routePatterns'
import { UrlAction } from './UrlAction'

type Degrees = number | string | null

/** A link may leave out some of these. */
type MapObject = [lat?: Degrees, lng?: Degrees, mapObjId?: string | null, game?: string | null]

/** The query, without "?", that makes the map select one of its objects. */
export const getMapObjectSearch = (...[lat, lng, mapObjId, game]: MapObject): string =>
  mergeQuery({
    [QueryKeys.map.lat]: lat,
    [QueryKeys.map.lng]: lng,
    [QueryKeys.map.mapObjId]: mapObjId,
    [QueryKeys.root.action]: UrlAction.SELECT_MAP_OBJECT,
    [QueryKeys.root.actionData]: encodeActionData({ game: game ?? undefined }),
  })

export const getMapObjectPath = (...mapObject: MapObject): string =>
  `${ActivityCenterRoutes.deprecatedMap}?${getMapObjectSearch(...mapObject)}`

/** Moves the map to a place. */
export const getMapLocationPath = ({ lat, lng }: LatLng): string =>
  `${ActivityCenterRoutes.deprecatedMap}?${mergeQuery({
    [QueryKeys.map.lat]: lat,
    [QueryKeys.map.lng]: lng,
    [QueryKeys.root.action]: UrlAction.ROUTE_TO_MAP_LOCATION,
  })}`

export interface PlacedMeetup {
  readonly game: string | null | undefined
  /** Latitude and longitude as one text. */
  readonly location: string | null | undefined
  readonly mapObjectId: string | null | undefined
}

/** Selects a meetup on the map. Null if it has no place. */
export function getMeetupMapPath({ game, location, mapObjectId }: PlacedMeetup): string | null {
  const place = toLatLng(parseLocationString(location ?? ''))
  return place && getMapObjectPath(place.lat, place.lng, mapObjectId, game)
}
