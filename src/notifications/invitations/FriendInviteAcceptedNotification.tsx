import { graphql } from 'react-relay'
import type { FriendInviteAcceptedNotification_notification$key } from '@/__generated__/FriendInviteAcceptedNotification_notification.graphql'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { Trans } from '@/core/i18n/Trans'
import { useDialog } from '@/ui/dialogs/useDialog'
import { usePersonName } from '@/ui/people/usePersonName'
import { NotificationRow } from '../page/NotificationRow'
import { ConversationPrompt } from './ConversationPrompt'

interface Props {
  notification: FriendInviteAcceptedNotification_notification$key
  currentUserId: string
}

/** Somebody has accepted the person's invitation to be friends. A tap leads to a conversation with them. */
export function FriendInviteAcceptedNotification({ currentUserId, ...props }: Props) {
  const getName = usePersonName()
  const notification = useFragmentData(
    graphql`
      fragment FriendInviteAcceptedNotification_notification on Notification {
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
  const sender = notification.sender!
  const prompt = useDialog((_, controls) => (
    <ConversationPrompt
      {...controls}
      user={sender}
      currentUserId={currentUserId}
      entryPoint={EntryPoint.NOTIFICATIONS_FRIEND_INVITE_ACCEPTED}
    />
  ))
  const name = getName(sender)
  return (
    <>
      <NotificationRow notification={notification} onClick={() => prompt.open()}>
        <b>{name}</b>{' '}
        <Trans
          i18nKey="ACCEPTED_YOUR_FRIEND_INVITE_YOU_CAN_NOW_CHAT"
          values={{ inviteeName: name }}
          components={{ 0: <span />, 1: <b /> }}
        />
      </NotificationRow>
      {prompt.dialog}
    </>
  )
}
