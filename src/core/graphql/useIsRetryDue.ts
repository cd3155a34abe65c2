import { useContext, useSyncExternalStore } from 'react'
import { countNetworkRecoveries, onNetworkRecovery } from '../http/networkRecoveries'
import { IsInFrontContext } from '../navigation/page/IsInFrontContext'
import { GraphQLFailure } from './GraphQLFailure'

/**
 * Whether to resend a request that failed without a network: the network has come back since it was sent, and the page
 * around it is in front. If the retry fails, too, it waits for the next time.
 */
export function useIsRetryDue(failure: Error | undefined): boolean {
  const isInFront = useContext(IsInFrontContext)
  const isNetworkBack = useSyncExternalStore(
    onNetworkRecovery,
    () =>
      failure instanceof GraphQLFailure && countNetworkRecoveries() > (failure.networkRecoveries ?? Infinity),
  )
  return isNetworkBack && isInFront
}
