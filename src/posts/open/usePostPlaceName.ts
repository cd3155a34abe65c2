import { useEffect, useState } from 'react'
import type { Location } from '@/core/geo/LatLng'
import { isStandalone } from '@/core/platform/platform'
import { fetchNativePlaceName } from '@/map/place-names/fetchNativePlaceName'

/**
 * The name of a post's place, from the phone's geocoder. Null until that has answered. Empty outside the phone app, or
 * without a place.
 */
export function usePostPlaceName(location: Location | null | undefined): string | null {
  const { latitude: lat, longitude: lng } = location ?? {}
  const [name, setName] = useState(isStandalone && lat && lng ? null : '')
  useEffect(() => {
    if (!lat || !lng) return
    // After a failure, the post shows no place name.
    fetchNativePlaceName({ lat, lng }).then(setName, () => setName(''))
  }, [lat, lng])
  return name
}
