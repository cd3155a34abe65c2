import { useRelayEnvironment } from 'react-relay'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import type { GraphQLError } from '@/core/graphql/graphQLErrors'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { useToast } from '@/ui/toasts/ToastContext'
import { DeleteChannelMutation } from './DeleteChannelMutation'

/** Gives the function that deletes a text channel. It resolves with whether that worked, and says why not. */
export function useDeleteChannel(clubId: string, channelId: string) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const environment = useRelayEnvironment()
  return async (): Promise<boolean> => {
    try {
      await DeleteChannelMutation.commit(environment, clubId, channelId)
      return true
    } catch (failure) {
      const { extensions } = failure as GraphQLError
      const hasLegalHold = extensions?.code === GraphQLErrorCode.USER_HAS_LEGAL_HOLD
      showErrorToast(t(hasLegalHold ? 'USER_HAS_LEGAL_HOLD' : 'SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
      logError('deleteChannel', 'deleteChannel', 'ChannelSettings', failure)
      return false
    }
  }
}
