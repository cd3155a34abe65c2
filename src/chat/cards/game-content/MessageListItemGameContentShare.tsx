import { Trans } from '@/core/i18n/Trans'
import { UIText } from '@/ui/text/UIText'
import { ChatImageAsset } from '../../core/pictures/ChatImageAsset'
import { type MessageItemProps, MessageListItemFrame } from '../../core/row/MessageListItemFrame'
import { SenderName } from '../../core/row/SenderName'
import { UnreadableMessage } from '../../core/row/UnreadableMessage'
import styles from './MessageListItemGameContentShare.module.css'

const PHOTO_TYPES = ['image/png', 'image/jpeg', 'image/jpg', 'image/gif']
const SIZE = 200

/** Photos that somebody has shared from a game. If one can't be shown, none is. */
export function MessageListItemGameContentShare(item: MessageItemProps) {
  const { sender, attachments } = item.message
  if (!attachments.every(({ type }) => PHOTO_TYPES.includes(type))) return <UnreadableMessage />
  const author = (
    <UIText color="dark">
      <Trans i18nKey="SENT_A_PHOTO" components={{ SENDER: <SenderName sender={sender} /> }} />
    </UIText>
  )
  return (
    <MessageListItemFrame {...item} author={author}>
      <div className={styles.photos}>
        {attachments.map(({ url }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they never change places, and two can be alike
          <ChatImageAsset key={index} url={url} width={SIZE} height={SIZE} canPreview />
        ))}
      </div>
    </MessageListItemFrame>
  )
}
