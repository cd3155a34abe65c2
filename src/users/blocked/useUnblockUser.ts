import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useTellFailure } from '@/ui/toasts/useTellFailure'
import { UnblockUserMutation } from './UnblockUserMutation'

/** Returns a function that unblocks somebody, and tells the person if that fails. */
export function useUnblockUser(): (userId: string) => Promise<void> {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const tellFailure = useTellFailure('useUnblockUser')
  return async (userId) => {
    try {
      await UnblockUserMutation.commit(environment, { userId })
    } catch (error) {
      tellFailure('UnblockUserMutation.commit', 'unblockUser', error, t('FAILED_UNBLOCK'))
    }
  }
}
