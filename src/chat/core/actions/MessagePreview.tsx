import type { ChatMessage } from '../message/ChatMessage'
import { MessageListItem } from '../row/MessageListItem'
import styles from './MessagePreview.module.css'

/** Shows in a dialog which message it is about. Nothing in it can be pressed, and a long one is cut off. */
export const MessagePreview = ({ message }: { message: ChatMessage }) => (
  <div inert className={styles.preview}>
    <MessageListItem message={message} isFirstMessageInGroup isHighlighted={false} />
  </div>
)
