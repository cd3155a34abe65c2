import { type PropsWithChildren, useMemo } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useDialog } from '@/ui/dialogs/useDialog'
import { isSlowMarkdown } from '@/ui/markdown/isSlowMarkdown'
import { copyText } from '@/ui/menus/copyText'
import { useToast } from '@/ui/toasts/ToastContext'
import { useChat } from '../ChatContext'
import { getPlainText } from '../composer/Draft'
import type { ChatMessage } from '../message/ChatMessage'
import { MessageReactorsDrawer } from '../reactions/MessageReactorsDrawer'
import { ReactionPickerDrawer } from '../reactions/ReactionPickerDrawer'
import { type ChatDialogs, ChatDialogsContext } from './ChatDialogsContext'
import { DeleteMessageDialog } from './DeleteMessageDialog'
import { getMessageActions, type MessageAction } from './getMessageActions'
import { MessageActionsSheet } from './MessageActionsSheet'
import { PinMessageDialog } from './PinMessageDialog'
import { useReportMessage } from './useReportMessage'

/** Lets the drawer close before the next dialog opens. */
const PAUSE_MS = 300

/** The text that people see, without its formatting. `content` may say something else, such as another address. */
async function readShownText({ content, metadata }: ChatMessage): Promise<string> {
  if (!metadata.markdown || isSlowMarkdown(metadata.markdown)) return content
  const { readMarkdown } = await import('../composer/editor/editorMarkdown')
  return getPlainText({ text: readMarkdown(metadata) })
}

/** Provides the dialogs for everything that can be done with a message of the open chat. */
export function ChatMessageControls({ children }: PropsWithChildren) {
  const { t } = useTranslation()
  const { showErrorToast, showSuccessToast } = useToast()
  const chat = useChat()
  const report = useReportMessage()
  const deletion = useDialog((message: ChatMessage, controls) => (
    <DeleteMessageDialog message={message} {...controls} />
  ))
  const pin = useDialog((message: ChatMessage, controls) => (
    <PinMessageDialog message={message} {...controls} />
  ))
  const picker = useDialog((message: ChatMessage, controls) => (
    <ReactionPickerDrawer message={message} {...controls} />
  ))
  const reactors = useDialog(
    ({ message, emojiName }: { message: ChatMessage; emojiName: string }, controls) => (
      <MessageReactorsDrawer message={message} initialEmojiName={emojiName} {...controls} />
    ),
  )

  const copy = async (message: ChatMessage) => {
    if (await copyText(readShownText(message)).catch(() => false)) showSuccessToast(t('COPIED_MESSAGE_TEXT'))
    else showErrorToast(t('SORRY_SOMETHING_WENT_WRONG'))
  }
  const later = (open: (message: ChatMessage) => void) => (message: ChatMessage) =>
    void setTimeout(() => open(message), PAUSE_MS)
  const act: Record<MessageAction, (message: ChatMessage) => void> = {
    copy,
    react: later(picker.open),
    edit: (message) => chat.setMessageToEdit?.(message),
    pin: later(pin.open),
    unpin: later(pin.open),
    delete: later(deletion.open),
    report: later(report),
  }
  const actions = useDialog((message: ChatMessage, controls) => (
    <MessageActionsSheet
      {...controls}
      message={message}
      choose={(action, message) => {
        controls.close()
        act[action](message)
      }}
    />
  ))

  const [openActions, openPicker, openReactors] = [actions.open, picker.open, reactors.open]
  const dialogs = useMemo((): ChatDialogs => {
    const messageHasActions = (message: ChatMessage) => getMessageActions(message, chat).length > 0
    return {
      messageHasActions,
      showMessageActionDrawer(message) {
        if (messageHasActions(message)) openActions(message)
      },
      showReactionDrawer: openPicker,
      showReactors: (message, emojiName) => openReactors({ message, emojiName }),
    }
  }, [chat, openActions, openPicker, openReactors])

  return (
    <ChatDialogsContext value={dialogs}>
      {children}
      {actions.dialog}
      {deletion.dialog}
      {pin.dialog}
      {picker.dialog}
      {reactors.dialog}
    </ChatDialogsContext>
  )
}
