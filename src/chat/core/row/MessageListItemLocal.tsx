import { UIText } from '@/ui/text/UIText'
import type { MessageItemProps } from './MessageListItemFrame'
import styles from './MessageListItemLocal.module.css'

/** An answer from the chat itself, which only this device shows. */
export const MessageListItemLocal = ({ message }: MessageItemProps) => (
  <UIText variant="body2" color="medium" className={styles.text}>
    {message.content}
  </UIText>
)
