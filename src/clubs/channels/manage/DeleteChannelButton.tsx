import trash from 'ionicons/svg/trash-outline.svg?raw'
import { useRelayEnvironment } from 'react-relay'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import type { GraphQLError } from '@/core/graphql/graphQLErrors'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { toTitleCase } from '@/core/text/toTitleCase'
import { ButtonWithConfirmation } from '@/ui/actions/ButtonWithConfirmation'
import { UIIcon } from '@/ui/text/UIIcon'
import { useToast } from '@/ui/toasts/ToastContext'
import styles from './DeleteChannelButton.module.css'
import { DeleteChannelMutation } from './DeleteChannelMutation'

interface Props {
  clubId: string
  channelId: string
  name: string
}

/** Asks before it deletes a text channel. */
export function DeleteChannelButton({ clubId, channelId, name }: Props) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const environment = useRelayEnvironment()
  const refresh = useRefresh()
  const deleteChannel = async () => {
    try {
      await DeleteChannelMutation.commit(environment, clubId, channelId)
    } catch (failure) {
      const { extensions } = failure as GraphQLError
      const hasLegalHold = extensions?.code === GraphQLErrorCode.USER_HAS_LEGAL_HOLD
      showErrorToast(t(hasLegalHold ? 'USER_HAS_LEGAL_HOLD' : 'SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
      logError('deleteChannel', 'deleteChannel', 'ManageChannels', failure)
      // If only the response was lost, the channel is gone.
      void refresh()
    }
  }
  return (
    <ButtonWithConfirmation
      fill="clear"
      color="danger"
      className={styles.button}
      btnContentClassName={styles.icon}
      aria-label={`${toTitleCase(t('DELETE_CHANNEL'))}: ${name}`}
      confirmationDialogProps={{
        title: t('ARE_YOU_SURE_DELETE_CHANNEL'),
        confirmBtnText: t('DELETE_CHANNEL'),
        onConfirm: deleteChannel,
      }}
    >
      <UIIcon icon={trash} size={20} color="danger" />
    </ButtonWithConfirmation>
  )
}
