import { getDistanceMeters } from '@/core/geo/distance'
import type { LatLng } from '@/core/geo/LatLng'
import { getPublicMapObjectPosition } from './getPublicMapObjectPosition'

/** Markers that are closer together than this overlap at any zoom level. */
const SAME_PLACE_METERS = 10

const toLocation = ({ lat, lng }: LatLng) => ({ latitude: lat, longitude: lng })

type PlacedObject = Parameters<typeof getPublicMapObjectPosition>[0]

/** Returns the object, followed by all others at its place. */
export function findAtSamePlace<MapObject extends PlacedObject>(
  mapObject: MapObject,
  mapObjects: readonly MapObject[],
): MapObject[] {
  const place = getPublicMapObjectPosition(mapObject)
  const others = mapObjects.filter((other) => {
    const otherPlace = getPublicMapObjectPosition(other)
    return (
      place &&
      otherPlace &&
      other !== mapObject &&
      getDistanceMeters(toLocation(place), toLocation(otherPlace)) < SAME_PLACE_METERS
    )
  })
  return [mapObject, ...others]
}
