import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'
import { type MessageItemProps, MessageListItemFrame } from '../row/MessageListItemFrame'
import styles from './MessageListItemMarkdown.module.css'
import { MessageText } from './MessageText'

interface Props extends MessageItemProps {
  /** Comes after the text. */
  children?: ReactNode
}

/**
 * Version 1.0: the text alone, without its formatting if that would take long to parse. Every version says whether it
 * was edited: authors choose the version, and could otherwise change their words unnoticed.
 */
export const MessageListItemMarkdown = ({ message, isFirst, children }: Props) => {
  const { t } = useTranslation()
  const { markdown = message.content, mentions, hashtags } = message.metadata
  return (
    <MessageListItemFrame message={message} isFirst={isFirst}>
      <span className={message.failedToSend ? styles.failed : undefined}>
        <MessageText
          markdown={markdown}
          plainText={message.content}
          mentions={mentions}
          hashtags={hashtags}
        />
      </span>
      {message.hasBeenEdited && (
        <UIText variant="subtitle2" color="medium">
          {`\u00a0${t('EDITED_IN_PARENTHESES')}`}
        </UIText>
      )}
      {children}
    </MessageListItemFrame>
  )
}
