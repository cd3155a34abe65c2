import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { useToast } from '@/ui/toasts/ToastContext'
import { UnblockUserMutation } from './UnblockUserMutation'

/** Returns a function that unblocks somebody, or says that it has failed. */
export function useUnblockUser(): (userId: string) => Promise<void> {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast } = useToast()
  return async (userId) => {
    try {
      await UnblockUserMutation.commit(environment, { userId })
    } catch (error) {
      logError('UnblockUserMutation.commit', 'unblockUser', 'useUnblockUser', error)
      showErrorToast(t('FAILED_UNBLOCK'))
    }
  }
}
