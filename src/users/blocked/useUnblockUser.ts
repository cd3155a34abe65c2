import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { UnblockUserMutation } from './UnblockUserMutation'

/** Returns a function that unblocks somebody, and tells the person if that fails. */
export function useUnblockUser(): (userId: string) => Promise<void> {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const reportFailure = useReportFailure('useUnblockUser')
  return async (userId) => {
    try {
      await UnblockUserMutation.commit(environment, { userId })
    } catch (error) {
      reportFailure('UnblockUserMutation.commit', 'unblockUser', error, t('FAILED_UNBLOCK'))
    }
  }
}
