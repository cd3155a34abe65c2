import { use, useSyncExternalStore } from 'react'
import { countNetworkRecoveries, onNetworkRecovery } from '../http/networkRecoveries'
import { IsInFrontContext } from '../navigation/page/IsInFrontContext'
import { GraphQLFailure } from './GraphQLFailure'

/**
 * Whether to resend a request that failed without a network: the network has come back since it was sent, and the page
 * around it is in front. If the retry fails, too, it waits for the next time.
 */
export function useIsRetryDue(failure: Error | undefined): boolean {
  const isNetworkBack = useSyncExternalStore(
    onNetworkRecovery,
    () =>
      failure instanceof GraphQLFailure && countNetworkRecoveries() > (failure.networkRecoveries ?? Infinity),
  )
  // Read only after a failure. Otherwise, every page would re-render when people leave it or come back.
  return isNetworkBack && use(IsInFrontContext)
}
