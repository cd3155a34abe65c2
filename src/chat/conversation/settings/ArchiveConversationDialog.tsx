import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useClosedDialogCheck } from '@/ui/dialogs/useClosedDialogCheck'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { useToast } from '@/ui/toasts/ToastContext'
import { HideDMChannelMutation } from './HideDMChannelMutation'

interface Props extends DialogControls {
  channelId: string
  /** Called when the conversation has left the list, unless the person has closed the dialog meanwhile. */
  onArchive?: () => void
}

/** Asks before a conversation between two people is archived. */
export function ArchiveConversationDialog({ channelId, onArchive, ...controls }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast } = useToast()
  const watchDialog = useClosedDialogCheck(controls.isOpen)

  const archive = async () => {
    const isStillOpen = watchDialog()
    try {
      await HideDMChannelMutation.commit(environment, channelId)
      if (isStillOpen()) onArchive?.()
    } catch (error) {
      logError('HideDMChannelMutation', 'closeConversation', 'DMSettings', error)
      showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    }
    controls.close()
  }
  return (
    <UIDialog type="floating-center" {...controls}>
      <ConfirmationDialogView
        title={t('ARE_YOU_SURE_ARCHIVE_CONVERSATION')}
        onConfirm={archive}
        onCancel={controls.close}
      />
    </UIDialog>
  )
}
