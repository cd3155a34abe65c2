import { useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useOnNetworkRecovery } from '@/core/http/useOnNetworkRecovery'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { OrderClubsMutation } from './OrderClubsMutation'

/**
 * Returns a function that saves the order of the person's groups. If that fails, it is sent again once the network is
 * back.
 */
export function useSaveClubOrder(): (clubIds: readonly string[]) => Promise<void> {
  const reportFailure = useReportFailure('OrderedClubList')
  const environment = useRelayEnvironment()
  const unsaved = useRef<readonly string[]>(undefined)

  const saveOrder = async (clubIds: readonly string[], isAsked = true) => {
    unsaved.current = clubIds
    try {
      await OrderClubsMutation.commit(environment, clubIds)
      if (unsaved.current === clubIds) unsaved.current = undefined
    } catch (error) {
      // The app's own retries fail silently, for as long as it takes.
      if (isAsked) reportFailure('OrderClubsMutation', 'reorderClubs', error)
    }
  }
  useOnNetworkRecovery(() => unsaved.current && saveOrder(unsaved.current, false))
  return saveOrder
}
