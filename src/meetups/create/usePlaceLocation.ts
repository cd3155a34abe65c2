import { useEffect, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { PickedLocation } from '@/map/location-picker/PickedLocation'
import { fetchLocationLabel } from '@/map/place-names/fetchLocationLabel'
import type { MeetupPlace } from './CreateEvent'

/** Where an object of the map is. Without a name, it gets that of the area as soon as that is known. */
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
