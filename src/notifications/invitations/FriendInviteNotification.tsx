import { graphql } from 'react-relay'
import type { FriendInviteNotification_notification$key } from '@/__generated__/FriendInviteNotification_notification.graphql'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useDialog } from '@/ui/dialogs/useDialog'
import { usePersonName } from '@/ui/people/usePersonName'
import { NotificationRow } from '../page/NotificationRow'
import { readMetadata } from '../page/readMetadata'
import { ConversationPrompt } from './ConversationPrompt'
import { FriendInviteAnswer } from './FriendInviteAnswer'
import { InvitationAnswer } from './InvitationAnswer'

interface Props {
  notification: FriendInviteNotification_notification$key
  currentUserId: string
}

/** Somebody wants to be friends. The person answers in the row. */
export function FriendInviteNotification({ currentUserId, ...props }: Props) {
  const { t } = useTranslation()
  const getName = usePersonName()
  const notification = useFragmentData(
    graphql`
      fragment FriendInviteNotification_notification on Notification {
        id
        metadata
        sender {
          id
          username
          displayName
        }
        ...NotificationRow_notification
      }
    `,
    props.notification,
  )
  const { id, metadata } = notification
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
    <InvitationAnswer status={readMetadata(metadata).status} declinedText="DECLINED">
      <FriendInviteAnswer
        senderId={sender.id}
        senderName={getName(sender)}
        notificationId={id}
        onAccept={() => prompt.open()}
      />
    </InvitationAnswer>
  )
  return (
    <>
      <NotificationRow notification={notification} actions={actions}>
        <b>{getName(sender)}</b> {t('SENT_YOU_FRIEND_REQUEST')}
      </NotificationRow>
      {prompt.dialog}
    </>
  )
}
