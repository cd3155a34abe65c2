import type { LatLng } from '../../../src/core/geo/LatLng'
import { nameOfPlace } from './nameOfPlace'

/** A `Place` of the schema, with the town that it belongs to. */
export function toPlaceRecord({ lat, lng }: LatLng) {
  const { cityLong, adminShort, countryShort } = nameOfPlace({ lat, lng })
  return {
    latitude: lat,
    longitude: lng,
    cityLongName: cityLong,
    stateShortName: adminShort,
    countryShortName: countryShort,
  }
}
