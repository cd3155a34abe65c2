import type { Backend } from '../backend/createBackend'
import type { LatLng } from '../src/core/geo/LatLng'

/** Puts a park on the map. Its name is also its id there. */
export function putPark({ data: { mapObjects } }: Backend, name: string, place: LatLng): void {
  const location = { latitude: place.lat, longitude: place.lng }
  mapObjects.placed.set(name, {
    id: name,
    mapObjectType: 'PARK',
    isHidden: false,
    place,
    park: { id: `${name}-park`, poiName: name, location },
  })
}
