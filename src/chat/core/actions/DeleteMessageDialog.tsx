import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { useChat } from '../ChatContext'
import type { ChatMessage } from '../message/ChatMessage'
import { MessagePreview } from './MessagePreview'
import { useDialogMessage } from './useDialogMessage'

/** Asks before it deletes a message. If the server keeps the message, it says so and stays open. */
export function DeleteMessageDialog(props: DialogControls & { message: ChatMessage }) {
  const { t } = useTranslation()
  const { manager } = useChat()
  const message = useDialogMessage(props.message, props.close)
  const deleteMessage = async () => {
    try {
      await manager!.delete(message)
    } catch (error) {
      logError('DeleteMessageMutation', 'deleteMessage', 'DeleteMessageDialog', error)
      throw t('SORRY_DELETING_MESSAGE')
    }
  }
  return (
    <UIDialog {...props} type="floating-center">
      <ConfirmationDialogView
        title={t('ARE_YOU_SURE_DELETE')}
        confirmBtnText={t('DELETE')}
        onConfirm={deleteMessage}
        onCancel={props.close}
      >
        <MessagePreview message={message} />
      </ConfirmationDialogView>
    </UIDialog>
  )
}
