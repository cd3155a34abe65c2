import { memo } from 'react'
import { formatRelativeTimestamp } from '@/core/time/formatRelativeTimestamp'
import { parseTimestamp } from '@/core/time/parseTimestamp'
import { LongPressable } from '@/ui/actions/LongPressable'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { UIText } from '@/ui/text/UIText'
import { useChatDialogs } from '../actions/ChatDialogsContext'
import type { ChatMessage } from '../message/ChatMessage'
import { getMessageTime } from '../message/messageId'
import { MessageReactionsBar } from '../reactions/MessageReactionsBar'
import styles from './MessageListItem.module.css'

interface Props {
  message: ChatMessage
  isFirstMessageInGroup: boolean
  /** The person has come for this one. */
  isHighlighted: boolean
}

export const MessageListItem = memo(({ message, isFirstMessageInGroup }: Props) => {
  const { showMessageActionDrawer } = useChatDialogs()
  return (
    <div className={styles.row} data-message-id={message.chatv2MessageId}>
      {isFirstMessageInGroup && (
        <div className={styles.head}>
          <UserAvatar
            userId={message.sender.id}
            avatarUrl={message.sender.avatar}
            name={message.sender.name}
            size={40}
          />
          <UIText weight="bold">{message.sender.name}</UIText>
          <UIText variant="body2" color="medium">
            {formatRelativeTimestamp(parseTimestamp(getMessageTime(message)))}
          </UIText>
        </div>
      )}
      <LongPressable onLongPress={() => showMessageActionDrawer(message)}>
        <UIText>{message.content}</UIText>
      </LongPressable>
      <MessageReactionsBar message={message} />
    </div>
  )
})
