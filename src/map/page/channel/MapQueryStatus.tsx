import { useEffect } from 'react'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useMapPage } from '../../MapPageContext'

interface Props {
  /** Whether a request is running. */
  isLoading?: boolean
  /** Whether the last request has failed. */
  hasFailed?: boolean
}

/** Passes the state of the map's query on to the controls over the map, which listen to its events. */
export function MapQueryStatus({ isLoading = false, hasFailed = false }: Props) {
  const { mapEvents } = useMapPage()
  const refresh = useRefresh()
  useEffect(() => mapEvents.dispatch('loading', isLoading), [mapEvents, isLoading])
  useEffect(() => {
    if (!hasFailed) return
    mapEvents.dispatch('failure', () => void refresh())
    return () => mapEvents.dispatch('failure', undefined)
  }, [mapEvents, hasFailed, refresh])
  return null
}
