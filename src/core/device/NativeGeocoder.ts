import { registerPlugin } from '@capacitor/core'

/** What the phone knows of an address. Parts that a place does not have are missing or empty. */
export interface NativeAddress {
  locality?: string
  subLocality?: string
  administrativeArea?: string
  subAdministrativeArea?: string
  countryCode?: string
  countryName?: string
}

/** The phone's own names of places. Browsers have none. */
export const NativeGeocoder = registerPlugin<{
  /** The likeliest address stands first. With `useLocale` the phone answers in its own language. */
  reverseGeocode(place: {
    latitude: number
    longitude: number
    useLocale: boolean
  }): Promise<{ addresses: NativeAddress[] }>
}>('NativeGeocoder')
