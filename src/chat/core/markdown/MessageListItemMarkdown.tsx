import type { ReactNode } from 'react'
import { classNames } from '@/ui/classNames'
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
      <span className={classNames(message.failedToSend && styles.failed)}>
        <MessageText markdown={markdown} mentions={mentions} hashtags={hashtags} />
      </span>
      {children}
    </MessageListItemFrame>
  )
}
