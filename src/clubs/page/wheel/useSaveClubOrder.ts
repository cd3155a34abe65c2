import { useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useOnNetworkReturn } from '@/core/http/useOnNetworkReturn'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { useToast } from '@/ui/toasts/ToastContext'
import { OrderClubsMutation } from './OrderClubsMutation'

/** Stores the order of the person's groups. One that failed offline is sent again once the network is back. */
export function useSaveClubOrder(): (clubIds: readonly string[]) => Promise<void> {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const environment = useRelayEnvironment()
  const unsaved = useRef<readonly string[]>(undefined)

  const saveOrder = async (clubIds: readonly string[]) => {
    unsaved.current = clubIds
    try {
      await OrderClubsMutation.commit(environment, clubIds)
      if (unsaved.current === clubIds) unsaved.current = undefined
    } catch (error) {
      showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
      logError('OrderClubsMutation', 'reorderClubs', 'OrderedClubList', error)
    }
  }
  useOnNetworkReturn(() => unsaved.current && saveOrder(unsaved.current))
  return saveOrder
}
