import { useCallback, useEffect, useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { onNetworkReturn } from '@/core/http/networkReturns'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { useToast } from '@/ui/toasts/ToastContext'
import { OrderClubsMutation } from './OrderClubsMutation'

/**
 * Stores each new order of the person's groups after the one before, so that the last one stays. An order that failed
 * offline is sent again once the network is back.
 */
export function useSaveClubOrder(): (clubIds: readonly string[]) => void {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const environment = useRelayEnvironment()
  const sending = useRef(Promise.resolve())
  const unsaved = useRef<readonly string[]>(undefined)

  const saveOrder = useCallback(
    (clubIds: readonly string[]) => {
      unsaved.current = clubIds
      sending.current = sending.current.then(async () => {
        // A newer one waits.
        if (unsaved.current !== clubIds) return
        try {
          await OrderClubsMutation.commit(environment, clubIds)
          if (unsaved.current === clubIds) unsaved.current = undefined
        } catch (error) {
          showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
          logError('OrderClubsMutation', 'reorderClubs', 'OrderedClubList', error)
        }
      })
    },
    [environment, showErrorToast, t],
  )
  useEffect(() => onNetworkReturn(() => unsaved.current && saveOrder(unsaved.current)), [saveOrder])
  return saveOrder
}
