import type { NativeAddress } from '@/core/device/NativeGeocoder'
import type { PlaceNameParts } from './formatPlaceName'

/** Some phones return a postcode or a house number instead of a name. */
const findName = (...names: (string | null | undefined)[]) =>
  names.find((name) => name && !/^\d+$/.test(name)) ?? ''

export function toPlaceNameParts(address: NativeAddress): PlaceNameParts {
  const city = findName(address.locality, address.subLocality)
  const admin = findName(address.administrativeArea, address.subAdministrativeArea)
  const country = findName(address.countryCode, address.countryName)
  return {
    cityShort: city,
    cityLong: city,
    adminShort: admin,
    adminLong: admin,
    countryShort: country,
    countryLong: country,
  }
}
