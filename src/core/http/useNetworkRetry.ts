import { useEffect, useEffectEvent } from 'react'
import { onNetworkReturn } from './networkReturns'

/** Tries again what has failed, each time the network comes back. */
export function useNetworkRetry(hasFailed: boolean, retry: () => void): void {
  const retryFailed = useEffectEvent(() => {
    if (hasFailed) retry()
  })
  // It listens from the start: the network may be back before an effect of the failure runs.
  useEffect(() => onNetworkReturn(() => retryFailed()), [])
}
