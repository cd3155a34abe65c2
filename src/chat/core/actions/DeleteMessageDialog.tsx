import { useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { textOrNone } from '@/core/realtime/jsonReaders'
import { logError } from '@/core/reporting/logError'
import { stopShare } from '@/location/sharing/own-shares/stopShare'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { canMoveFocus } from '@/ui/layers/canMoveFocus'
import { useChat } from '../ChatContext'
import { getDraft } from '../composer/Draft'
import type { ChatMessage } from '../message/ChatMessage'
import { MessagePreview } from './MessagePreview'
import { useDialogMessage } from './useDialogMessage'

const ROWS = '[data-message-element-id]'

/** A button in the row next to the message's own. */
function findNeighbour(id: string): HTMLElement | null {
  const row = document.querySelector(`[role="log"] [data-message-element-id="${CSS.escape(id)}"]`)
  if (!row) return null
  const rows = [...row.closest('[role="log"]')!.querySelectorAll(ROWS)]
  const place = rows.indexOf(row)
  return (rows[place + 1] ?? rows[place - 1])?.querySelector('button') ?? null
}

/** Asks before it deletes a message. If the server keeps the message, it says so and stays open. */
export function DeleteMessageDialog(props: DialogControls & { message: ChatMessage }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { manager, channelId, user } = useChat()
  const message = useDialogMessage(props.message, props.close)
  const neighbour = useRef<HTMLElement>(null)
  /** Whoever takes back that they share their location thinks that nobody sees them any more. */
  const endShare = async () => {
    const shareId = textOrNone(message.metadata.locationShareSessionId)
    if (!shareId || message.sender.id !== user?.id) return
    await stopShare(environment, shareId).catch((error) =>
      logError('StopDmLocationSharingSessionMutation', 'endShare', 'DeleteMessageDialog', error),
    )
  }
  const deleteMessage = async () => {
    neighbour.current = findNeighbour(message.id)
    void endShare()
    try {
      await manager!.delete(message)
      // Its text can no longer be edited.
      getDraft(environment, channelId, user!.id).endEdit(message)
    } catch (error) {
      logError('DeleteMessageMutation', 'deleteMessage', 'DeleteMessageDialog', error)
      throw t('SORRY_DELETING_MESSAGE')
    }
  }
  const leave = () => {
    props.onDidDismiss()
    // The button that the focus would return to has gone with the message, so the focus may be on something around it.
    const isNear = document.activeElement?.contains(neighbour.current)
    if (canMoveFocus() || isNear) neighbour.current?.focus({ preventScroll: true })
  }
  return (
    <UIDialog {...props} type="floating-center" onDidDismiss={leave}>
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
