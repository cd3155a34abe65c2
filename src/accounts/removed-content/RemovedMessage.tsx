import { graphql } from 'react-relay'
import type { RemovedMessage_message$key } from '@/__generated__/RemovedMessage_message.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { formatRelativeTimestamp } from '@/core/time/formatRelativeTimestamp'
import { parseTimestamp } from '@/core/time/parseTimestamp'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIText } from '@/ui/text/UIText'
import styles from './RemovedMessage.module.css'

export function RemovedMessage(props: { message: RemovedMessage_message$key }) {
  const { sender, sentAt, content } = useFragmentData(
    graphql`
      fragment RemovedMessage_message on QuillmarMessage {
        sender {
          name
          avatar
        }
        sentAt
        content
      }
    `,
    props.message,
  )
  return (
    <div className={styles.message}>
      <UIAvatar avatarUrl={sender?.avatar} name={sender?.name} size={40} allowRandomBgColor />
      <div className={styles.column}>
        <div>
          <UIText weight="bold">{sender?.name}</UIText>{' '}
          <UIText variant="body2" color="medium" className={styles.time}>
            {formatRelativeTimestamp(parseTimestamp(sentAt))}
          </UIText>
        </div>
        <UIText className={styles.text}>{content}</UIText>
      </div>
    </div>
  )
}
