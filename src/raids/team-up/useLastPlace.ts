import { useCallback } from 'react'
import { type LatLng, toLatLng } from '@/core/geo/LatLng'
import { MAP_DEFAULT_CENTER } from '@/core/geo/mapDefaults'
import { LocationStore } from '@/core/storage/LocationStore'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'

/**
 * Returns a function that tells where the person was last. That is good enough for counting the people who wait near
 * them.
 */
export function useLastPlace(): () => LatLng {
  const { getKnownPosition } = useCurrentLocation()
  return useCallback(
    () => toLatLng((getKnownPosition() ?? LocationStore.getLocation())?.coords) ?? MAP_DEFAULT_CENTER,
    [getKnownPosition],
  )
}
