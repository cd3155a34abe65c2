import { useRelayEnvironment } from 'react-relay'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { getErrorCode } from '@/core/graphql/getErrorCode'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { DeleteChannelMutation } from './DeleteChannelMutation'

/**
 * Returns a function that deletes a text channel. It resolves to whether that worked, and if not, tells the person why.
 */
export function useDeleteChannel(clubId: string, channelId: string) {
  const { t } = useTranslation()
  const reportFailure = useReportFailure('ChannelSettings')
  const environment = useRelayEnvironment()
  return async (): Promise<boolean> => {
    try {
      await DeleteChannelMutation.commit(environment, clubId, channelId)
      return true
    } catch (failure) {
      const hasLegalHold = getErrorCode(failure) === GraphQLErrorCode.USER_HAS_LEGAL_HOLD
      const text = hasLegalHold ? t('USER_HAS_LEGAL_HOLD') : undefined
      reportFailure('deleteChannel', 'deleteChannel', failure, text)
      return false
    }
  }
}
