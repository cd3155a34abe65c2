import type { ReactNode } from 'react'
import { type MessageItemProps, MessageListItemFrame } from '../row/MessageListItemFrame'
import styles from './MessageListItemMarkdown.module.css'
import { MessageText } from './MessageText'

interface Props extends MessageItemProps {
  /** Stands behind the text. */
  children?: ReactNode
}

/** Version 1.0: the text alone. */
export const MessageListItemMarkdown = ({ message, isFirst, children }: Props) => {
  const { markdown = message.content, mentions, hashtags } = message.metadata
  return (
    <MessageListItemFrame message={message} isFirst={isFirst}>
      <span className={message.failedToSend ? styles.failed : undefined}>
        <MessageText markdown={markdown} mentions={mentions} hashtags={hashtags} />
      </span>
      {children}
    </MessageListItemFrame>
  )
}
