import { useEffect, useEffectEvent } from 'react'
import { onNetworkRecovery } from './networkRecoveries'

/**
 * Calls `act` each time the network comes back, starting at once. To retry something that failed, check for the failure
 * inside `act`: the network may be back before an effect of the failure runs.
 */
export function useOnNetworkRecovery(act: () => unknown): void {
  const actNow = useEffectEvent(act)
  useEffect(() => onNetworkRecovery(() => void actNow()), [])
}
