import { type NativeAddress, NativeGeocoder } from '@/core/device/NativeGeocoder'
import type { LatLng } from '@/core/geo/LatLng'
import { isStandalone } from '@/core/platform/platform'

/** The address that the phone itself knows for a place. Null outside of the phone app. */
export async function nativeReverseGeocode({ lat, lng }: LatLng): Promise<NativeAddress | null> {
  if (!isStandalone) return null
  const place = { latitude: lat, longitude: lng, useLocale: true }
  const { addresses } = await NativeGeocoder.reverseGeocode(place)
  return addresses[0] ?? null
}
