import { graphql } from 'react-relay'
import type { ModeratedMessage_message$key } from '@/__generated__/ModeratedMessage_message.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'
import { readMessage } from '../message/readMessage'
import { MessageListItem } from './MessageListItem'
import styles from './ModeratedMessage.module.css'

/** A message that moderation has judged, outside its chat, as others saw it. Nothing in it can be tapped. */
export default function ModeratedMessage(props: { message: ModeratedMessage_message$key }) {
  const { t } = useTranslation()
  const { messageId, message } = useFragmentData(
    graphql`
      fragment ModeratedMessage_message on QuillmarMessageEditHistoryWrapper {
        messageId
        message {
          id
          metadata
          category
          version
          messageType
          attachments
          sender {
            senderId
            name
            avatar
          }
          sentAt
          content
          reactions {
            me
            count
            emoji {
              name
              id
            }
          }
        }
      }
    `,
    props.message,
  )
  const { senderId, ...sender } = message.sender ?? {}
  const shown = readMessage({ ...message, chatv2MessageId: messageId, sender: { ...sender, id: senderId } })
  if (!shown) return <UIText color="medium">{t('SORRY_THIS_MESSAGE_COULD_NOT_BE_RENDERED')}</UIText>
  return (
    <div className={styles.preview}>
      <MessageListItem message={shown} isFirstMessageInGroup isHighlighted={false} />
    </div>
  )
}
