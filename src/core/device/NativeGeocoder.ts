import { registerPlugin } from '@capacitor/core'

/** What the phone knows about an address. Parts that a place does not have are missing or empty. */
export interface NativeAddress {
  locality?: string
  subLocality?: string
  administrativeArea?: string
  subAdministrativeArea?: string
  countryCode?: string
  countryName?: string
}

/** Place names as the phone knows them. Browsers have none. */
export const NativeGeocoder = registerPlugin<{
  /** The most likely address comes first. With `useLocale`, the phone answers in its own language. */
  reverseGeocode(place: {
    latitude: number
    longitude: number
    useLocale: boolean
  }): Promise<{ addresses: NativeAddress[] }>
}>('NativeGeocoder')
