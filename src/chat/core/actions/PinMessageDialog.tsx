import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { getErrorCode } from '@/core/graphql/getErrorCode'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { HiddenDialogTitle } from '@/ui/dialogs/HiddenDialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { useToast } from '@/ui/toasts/ToastContext'
import { useChat } from '../ChatContext'
import type { ChatMessage } from '../message/ChatMessage'
import { MessagePreview } from './MessagePreview'
import { PinMessageMutation } from './PinMessageMutation'
import { UnpinMessageMutation } from './UnpinMessageMutation'
import { useDialogMessage } from './useDialogMessage'

/** Asks before it pins or unpins a message. */
export function PinMessageDialog(props: DialogControls & { message: ChatMessage }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast, showFeedbackToast } = useToast()
  const { channelId, user, manager } = useChat()
  const message = useDialogMessage(props.message, props.close)
  // What the person came to do, whatever others do in the meantime.
  const [isPinning] = useState(!props.message.isPinned)

  const changePin = async () => {
    const { id, chatv2MessageId } = message
    const { commit } = isPinning ? PinMessageMutation : UnpinMessageMutation
    try {
      await commit(environment, channelId, chatv2MessageId!)
      const pinnedByUser = isPinning ? { id: user!.id, displayName: user!.username } : undefined
      manager!.store.changeNow({
        id,
        // Somebody else may have been faster.
        change: (message) =>
          message.isPinned === isPinning ? message : { ...message, isPinned: isPinning, pinnedByUser },
      })
    } catch (error) {
      const [action, method] = isPinning
        ? ['PinMessageMutation', 'pinMessage']
        : ['UnpinMessageMutation', 'unpinMessage']
      logError(action!, method!, 'PinMessageDialog', error)
      // Perhaps only the answer was lost, and the push has just arrived.
      manager!.store.flush()
      const isDone = manager!.store.find(id)?.isPinned === isPinning
      const isFull = getErrorCode(error) === GraphQLErrorCode.TOO_MANY_PINNED_MESSAGES
      if (isFull) showFeedbackToast(t('TOO_MANY_PINNED_MESSAGES'), 'ban')
      else if (!isDone) showErrorToast(t('SORRY_SOMETHING_WENT_WRONG'))
    }
    props.close()
  }
  const name = t(isPinning ? 'PIN_MESSAGE' : 'REMOVE_PIN')
  return (
    <UIDialog {...props} type="floating-center">
      {/* People who see the dialog read the same on its button. */}
      <HiddenDialogTitle>{name}</HiddenDialogTitle>
      <ConfirmationDialogView
        confirmBtnText={name}
        confirmBtnColor="primary"
        onConfirm={changePin}
        onCancel={props.close}
      >
        <MessagePreview message={message} />
      </ConfirmationDialogView>
    </UIDialog>
  )
}
