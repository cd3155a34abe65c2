import { useEffect, useState } from 'react'
import { isStandalone } from '@/core/platform/platform'
import { formatPlaceName } from '@/map/place-names/formatPlaceName'
import { nativeReverseGeocode } from '@/map/place-names/nativeReverseGeocode'
import { toPlaceNameParts } from '@/map/place-names/toPlaceNameParts'

interface Location {
  readonly latitude: number | null | undefined
  readonly longitude: number | null | undefined
}

/**
 * The name of a post's place, from the phone's geocoder. Null until that has answered, and empty outside the phone app or
 * without a place.
 */
export function usePostPlaceName(location: Location | null | undefined): string | null {
  const { latitude: lat, longitude: lng } = location ?? {}
  const [name, setName] = useState(isStandalone && lat && lng ? null : '')
  useEffect(() => {
    if (!lat || !lng) return
    nativeReverseGeocode({ lat, lng }).then(
      (address) => setName(address ? formatPlaceName(toPlaceNameParts(address)) : ''),
      // After a failure, the post shows no place name.
      () => setName(''),
    )
  }, [lat, lng])
  return name
}
