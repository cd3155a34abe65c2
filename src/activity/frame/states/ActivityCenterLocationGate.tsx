import { type ReactNode, useEffect, useState } from 'react'
import type { LatLng } from '@/core/geo/LatLng'
import { MAP_DEFAULT_CENTER } from '@/core/geo/mapDefaults'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { ActivityCenterLoadingSkeleton } from './ActivityCenterLoadingSkeleton'

interface Props {
  /** The skeleton of the list, unless told otherwise. */
  loading?: ReactNode
  children: (position: LatLng) => ReactNode
}

/** Lets through those whose position the device finds, and tells the others what they can do. */
export function ActivityCenterLocationGate({ loading = <ActivityCenterLoadingSkeleton />, children }: Props) {
  const { getCurrentPosition } = useCurrentLocation()
  const [position, setPosition] = useState<LatLng>()
  useEffect(() => {
    void getCurrentPosition().then((found) =>
      setPosition(found ? { lat: found.coords.latitude, lng: found.coords.longitude } : MAP_DEFAULT_CENTER),
    )
  }, [getCurrentPosition])
  return position ? children(position) : loading
}
