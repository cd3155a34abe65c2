import { useEffect, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { PickedLocation } from '@/map/location-picker/PickedLocation'
import { fetchLocationLabel } from '@/map/place-names/fetchLocationLabel'
import type { MeetupPlace } from './CreateEvent'

/** Where an object of the map is, with its address as soon as that is known. */
export function usePlaceLocation(place: MeetupPlace | undefined): PickedLocation | undefined {
  const environment = useRelayEnvironment()
  const [name, setName] = useState('')
  const { lat, lng } = place?.location ?? {}
  useEffect(() => {
    if (lat !== undefined && lng !== undefined)
      void fetchLocationLabel(environment, { lat, lng }).then(setName)
  }, [environment, lat, lng])
  return lat !== undefined && lng !== undefined
    ? { name, formattedAddress: '', latitude: lat, longitude: lng }
    : undefined
}
