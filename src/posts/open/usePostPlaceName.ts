import { useEffect, useState } from 'react'
import { formatPlaceName } from '@/map/place-names/formatPlaceName'
import { nativeReverseGeocode } from '@/map/place-names/nativeReverseGeocode'
import { toPlaceNameParts } from '@/map/place-names/toPlaceNameParts'

interface Location {
  readonly latitude: number | null | undefined
  readonly longitude: number | null | undefined
}

/** The name of a post's place, from the phone's geocoder. Empty outside the phone app or without a place. */
export function usePostPlaceName(location: Location | null | undefined): string {
  const [name, setName] = useState('')
  const { latitude: lat, longitude: lng } = location ?? {}
  useEffect(() => {
    if (!lat || !lng) return
    nativeReverseGeocode({ lat, lng }).then(
      (address) => address && setName(formatPlaceName(toPlaceNameParts(address))),
      // After a failure, the post shows no place name.
      () => {},
    )
  }, [lat, lng])
  return name
}
