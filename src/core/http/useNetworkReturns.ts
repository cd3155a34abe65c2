import { useSyncExternalStore } from 'react'
import { countNetworkReturns, onNetworkReturn } from './networkReturns'

/** How often the device has come back online. An effect that depends on it retries what failed offline. */
export const useNetworkReturns = (): number => useSyncExternalStore(onNetworkReturn, countNetworkReturns)
