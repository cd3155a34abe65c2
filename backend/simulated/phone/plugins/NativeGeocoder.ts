import { nameOfPlace } from '../../../map/town/nameOfPlace'

export const NativeGeocoder = () => ({
  reverseGeocode({ latitude, longitude }: { latitude: number; longitude: number }) {
    const { cityLong, adminLong, countryShort, countryLong } = nameOfPlace({ lat: latitude, lng: longitude })
    const address = {
      locality: cityLong,
      subLocality: '',
      administrativeArea: adminLong,
      subAdministrativeArea: '',
      countryCode: countryShort,
      countryName: countryLong,
    }
    return { addresses: [address] }
  },
})
