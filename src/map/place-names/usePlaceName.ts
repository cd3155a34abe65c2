import { useEffect, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { LatLng } from '@/core/geo/LatLng'
import { useNetworkRecoveries } from '@/core/http/useNetworkRecoveries'
import { loadWithRetry } from '@/core/loading/loadWithRetry'
import { logError } from '@/core/reporting/logError'

/**
 * The short name of a place, empty until it is known. While another name is loading, the previous one stays. Each new
 * place sends a request, so don't pass a position that is being watched. So does each new `askedAt`, to retry after a
 * failure.
 */
export function usePlaceName(place: LatLng | null | undefined, askedAt?: number): string {
  const environment = useRelayEnvironment()
  const [name, setName] = useState('')
  const networkRecoveries = useNetworkRecoveries()
  const { lat, lng } = place ?? {}
  // biome-ignore lint/correctness/useExhaustiveDependencies: also looks again when asked to, or when the network is back
  useEffect(() => {
    if (lat === undefined || lng === undefined) return
    let isOutdated = false
    loadWithRetry(() => import('./fetchLocationDisplayName'))
      .then(({ fetchLocationDisplayName }) => fetchLocationDisplayName(environment, { lat, lng }))
      .then(
        (found) => {
          if (!isOutdated) setName(found)
        },
        (error) => logError('usePlaceName', 'fetchLocationDisplayName', 'usePlaceName', error),
      )
    return () => {
      isOutdated = true
    }
  }, [environment, lat, lng, askedAt, networkRecoveries])
  return place ? name : ''
}
