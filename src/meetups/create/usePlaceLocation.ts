import { useEffect, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { PickedLocation } from '@/map/location-picker/PickedLocation'
import { fetchLocationLabel } from '@/map/place-names/fetchLocationLabel'
import type { MeetupPlace } from './CreateEvent'

/** Where a map object is. If it has no name, it gets that of the area once that is known. */
export function usePlaceLocation(place: MeetupPlace | undefined): PickedLocation | undefined {
  const environment = useRelayEnvironment()
  const [area, setArea] = useState('')
  const name = place?.name || area
  const { lat, lng } = place?.location ?? {}
  useEffect(() => {
    if (!name && lat !== undefined && lng !== undefined)
      void fetchLocationLabel(environment, { lat, lng }).then(setArea)
  }, [environment, name, lat, lng])
  return lat !== undefined && lng !== undefined
    ? { name, formattedAddress: '', latitude: lat, longitude: lng }
    : undefined
}
