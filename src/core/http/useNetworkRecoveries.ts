import { useSyncExternalStore } from 'react'
import { countNetworkRecoveries, onNetworkRecovery } from './networkRecoveries'

/** `countNetworkRecoveries` as state. An effect that depends on it retries what failed without a network. */
export const useNetworkRecoveries = (): number =>
  useSyncExternalStore(onNetworkRecovery, countNetworkRecoveries)
