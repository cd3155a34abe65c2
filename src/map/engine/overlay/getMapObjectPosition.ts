import type { MapObjectOverlayBase_mapObjects$data } from '@/__generated__/MapObjectOverlayBase_mapObjects.graphql'
import { type LatLng, toLatLng } from '@/core/geo/LatLng'
import { parseLocationString } from '@/core/geo/locationText'

export type OverlayMapObject = MapObjectOverlayBase_mapObjects$data[number]

/** Where an object stands. Areas stand nowhere, as do those whose place nobody can read. */
export function getMapObjectPosition(mapObject: OverlayMapObject): LatLng | null {
  const { event, club, mrlRoute, mrlGym, post, webAR, generic, park, mrlPowerspot, mrlNimbraSocial } =
    mapObject
  const text = (event ?? club)?.location
  if (text) {
    const { latitude, longitude } = parseLocationString(text)
    const isPlace = Number.isFinite(latitude) && Number.isFinite(longitude)
    return isPlace ? { lat: latitude!, lng: longitude! } : null
  }
  const place =
    mrlRoute?.startPoi ?? mrlGym ?? post ?? webAR ?? generic ?? park ?? mrlPowerspot ?? mrlNimbraSocial
  return toLatLng(place?.location)
}
