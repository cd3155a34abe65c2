import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'
import { type MessageItemProps, MessageListItemFrame } from './MessageListItemFrame'
import styles from './MessageListItemLocalError.module.css'

/** A text that will not be sent, such as one to somebody who has blocked the person. */
export function MessageListItemLocalError({ message }: MessageItemProps) {
  const { t } = useTranslation()
  return (
    <MessageListItemFrame message={message} isFirst>
      <UIText variant="h4" className={styles.text}>
        {message.content}
      </UIText>
      <UIText color="medium" variant="subtitle2">
        {t('YOUR_MESSAGE_CANNOT_BE_SENT')}
      </UIText>
    </MessageListItemFrame>
  )
}
