import { useEffect, useEffectEvent } from 'react'
import { onNetworkReturn } from './networkReturns'

/**
 * Calls `act` each time the network comes back, starting at once. To retry something that failed, check for the failure
 * inside `act`: the network may be back before an effect of the failure runs.
 */
export function useOnNetworkReturn(act: () => unknown): void {
  const actNow = useEffectEvent(act)
  useEffect(() => onNetworkReturn(() => void actNow()), [])
}
