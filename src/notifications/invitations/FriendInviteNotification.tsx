import { EntryPoint } from '@/core/analytics/EntryPoint'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useDialog } from '@/ui/dialogs/useDialog'
import { NotificationRow } from '../page/NotificationRow'
import { type NotificationProps, useNotification } from '../page/useNotification'
import { ConversationPrompt } from './ConversationPrompt'
import { FriendInviteAnswer } from './FriendInviteAnswer'
import { InvitationAnswer } from './InvitationAnswer'

/** Somebody wants to be friends. The person answers in the row. */
export function FriendInviteNotification({ currentUserId, ...props }: NotificationProps) {
  const { t } = useTranslation()
  const notification = useNotification(props.notification)
  const sender = notification.sender!
  const prompt = useDialog((_, controls) => (
    <ConversationPrompt
      {...controls}
      user={sender}
      currentUserId={currentUserId}
      entryPoint={EntryPoint.NOTIFICATIONS_FRIEND_INVITE}
    />
  ))
  const actions = (
    <InvitationAnswer status={notification.metadata.status} declinedText="DECLINED">
      <FriendInviteAnswer
        senderId={sender.id}
        senderName={notification.senderName}
        notificationId={notification.id}
        onAccept={() => prompt.open()}
      />
    </InvitationAnswer>
  )
  return (
    <>
      <NotificationRow notification={notification} actions={actions}>
        <b>{notification.senderName}</b> {t('SENT_YOU_FRIEND_REQUEST')}
      </NotificationRow>
      {prompt.dialog}
    </>
  )
}
