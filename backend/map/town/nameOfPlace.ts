import { findNames } from './towns'
import { toUnits } from './units'

/** The town, the region and the country of a place, as geocoders return them. Far out at sea there is no town. */
export function nameOfPlace(place: { lat: number; lng: number }) {
  const { town, region } = findNames(toUnits(place))
  return {
    cityShort: town,
    cityLong: town,
    adminShort: region,
    adminLong: region,
    countryShort: 'QL',
    countryLong: 'Quilland',
    label: [town, region].filter(Boolean).join(', '),
  }
}
