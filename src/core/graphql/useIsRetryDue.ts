import { useContext, useSyncExternalStore } from 'react'
import { countNetworkReturns, onNetworkReturn } from '../http/networkReturns'
import { IsInFrontContext } from '../navigation/page/IsInFrontContext'
import { GraphQLFailure } from './GraphQLFailure'

/**
 * Whether to send a request again that has failed for want of a network: the network has come back since it was sent,
 * and the page around is in front. A retry that fails, too, waits for the next time.
 */
export function useIsRetryDue(failure: Error | undefined): boolean {
  const isInFront = useContext(IsInFrontContext)
  const isNetworkBack = useSyncExternalStore(
    onNetworkReturn,
    () => failure instanceof GraphQLFailure && countNetworkReturns() > (failure.networkReturns ?? Infinity),
  )
  return isNetworkBack && isInFront
}
