import { useSyncExternalStore } from 'react'
import { countNetworkRecoveries, onNetworkRecovery } from './networkRecoveries'

/** How often the device has come back online. An effect that depends on it retries what failed offline. */
export const useNetworkRecoveries = (): number =>
  useSyncExternalStore(onNetworkRecovery, countNetworkRecoveries)
