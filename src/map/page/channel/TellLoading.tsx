import { useEffect } from 'react'
import { useMapPage } from '../root/MapPageContext'

/** Tells the map's controls whether something is still on its way. */
export function TellLoading({ isLoading }: { isLoading: boolean }) {
  const { mapEvents } = useMapPage()
  useEffect(() => mapEvents.dispatch('loading', isLoading), [mapEvents, isLoading])
  return null
}
