import { useEffect, useState } from 'react'
import type { Location } from '@/core/geo/LatLng'
import { fetchNativePlaceName } from '@/map/place-names/fetchNativePlaceName'

/** The name of a post's place, from the phone's geocoder. Empty outside the phone app or without a place. */
export function usePostPlaceName(location: Location | null | undefined): string {
  const [name, setName] = useState('')
  const { latitude: lat, longitude: lng } = location ?? {}
  useEffect(() => {
    if (!lat || !lng) return
    // After a failure, the post shows no place name.
    fetchNativePlaceName({ lat, lng }).then(setName, () => {})
  }, [lat, lng])
  return name
}
