import { Trans } from '@/core/i18n/Trans'
import { optional, text } from '@/core/realtime/jsonReaders'
import { UIClickable } from '@/ui/menus/UIClickable'
import { useChat } from '../../core/ChatContext'
import { type MessageItemProps, MessageListItemFrame } from '../../core/row/MessageListItemFrame'
import { SenderName } from '../../core/row/SenderName'
import styles from './MessageListItemPinnedNotice.module.css'

/** Says who has pinned a message. A tap leads there. */
export function MessageListItemPinnedNotice({ message }: MessageItemProps) {
  const { jumpToMessage } = useChat()
  const { sender, metadata } = message
  const pinnedId = optional(text)(Object(metadata.userActionData).pinnedMessageId)
  if (!pinnedId) return null
  return (
    <MessageListItemFrame
      message={message}
      isFirst
      author={
        <UIClickable className={styles.notice} onClick={jumpToMessage && (() => jumpToMessage(pinnedId))}>
          <Trans
            i18nKey="USER_PINNED_A_MESSAGE"
            values={{ name: sender.name }}
            components={{ NAME: <SenderName sender={sender} />, LINK: <span className={styles.link} /> }}
          />
        </UIClickable>
      }
    />
  )
}
