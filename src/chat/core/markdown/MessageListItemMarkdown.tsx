import type { ReactNode } from 'react'
import { isSlowMarkdown } from '@/ui/markdown/isSlowMarkdown'
import { type MessageItemProps, MessageListItemFrame } from '../row/MessageListItemFrame'
import styles from './MessageListItemMarkdown.module.css'
import { MessageText } from './MessageText'

interface Props extends MessageItemProps {
  /** Comes after the text. */
  children?: ReactNode
}

/** Version 1.0: the text alone, without its formatting if that would take long to parse. */
export const MessageListItemMarkdown = ({ message, isFirst, children }: Props) => {
  const { markdown = message.content, mentions, hashtags } = message.metadata
  const text = isSlowMarkdown(markdown) ? message.content : markdown
  return (
    <MessageListItemFrame message={message} isFirst={isFirst}>
      <span className={message.failedToSend ? styles.failed : undefined}>
        <MessageText markdown={text} mentions={mentions} hashtags={hashtags} />
      </span>
      {children}
    </MessageListItemFrame>
  )
}
