import { useEffect, useState } from 'react'
import { formatPlaceName } from '@/map/place-names/formatPlaceName'
import { nativeReverseGeocode } from '@/map/place-names/nativeReverseGeocode'
import { toPlaceNameParts } from '@/map/place-names/toPlaceNameParts'

interface Location {
  readonly latitude: number | null | undefined
  readonly longitude: number | null | undefined
}

/** What the phone calls the place of a post. Empty outside the phone app, and for a post without a place. */
export function usePostPlaceName(location: Location | null | undefined): string {
  const [name, setName] = useState('')
  const { latitude: lat, longitude: lng } = location ?? {}
  useEffect(() => {
    if (!lat || !lng) return
    nativeReverseGeocode({ lat, lng }).then(
      (address) => address && setName(formatPlaceName(toPlaceNameParts(address))),
      // Nobody misses a name that was never there.
      () => {},
    )
  }, [lat, lng])
  return name
}
