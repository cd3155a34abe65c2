import { useId } from 'react'
import type { historyMessageToChatMessage_wrapper$key } from '@/__generated__/historyMessageToChatMessage_wrapper.graphql'
import { useRefreshAfterAbsence } from '@/core/graphql/useRefreshAfterAbsence'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ListNote } from '@/ui/lists/ListNote'
import { ChatContext, useChat } from '../ChatContext'
import { historyMessageToChatMessage } from '../history/historyMessageToChatMessage'
import type { ChatMessage } from '../message/ChatMessage'
import { MessageListItem } from '../row/MessageListItem'
import styles from './PinnedMessageList.module.css'

interface Props {
  channelId: string
  wrappers: readonly historyMessageToChatMessage_wrapper$key[]
  jumpToMessage: (chatv2MessageId: string) => void
}

/** Messages as the chat shows them. The only thing to do with one is to go to it in the chat. */
export function PinnedMessageList({ channelId, wrappers, jumpToMessage }: Props) {
  const { t } = useTranslation()
  const { game } = useChat()
  useRefreshAfterAbsence()
  const messages = wrappers.flatMap((wrapper) => historyMessageToChatMessage(wrapper) ?? [])

  if (messages.length === 0) return <ListNote>{t('NO_PINNED_MESSAGES')}</ListNote>
  return (
    <ChatContext value={{ channelId, game }}>
      <ul className={styles.list}>
        {messages.map((message) => (
          <PinnedMessage
            key={message.id}
            message={message}
            onClick={() => jumpToMessage(message.chatv2MessageId!)}
          />
        ))}
      </ul>
    </ChatContext>
  )
}

/** A button covers the message, so that a tap on a link or a picture in it leads there, too. */
function PinnedMessage({ message, onClick }: { message: ChatMessage; onClick: () => void }) {
  const id = useId()
  return (
    <li className={styles.message}>
      <div id={id}>
        <MessageListItem message={message} isFirstMessageInGroup isHighlighted={false} />
      </div>
      <button type="button" className={styles.button} aria-labelledby={id} onClick={onClick} />
    </li>
  )
}
