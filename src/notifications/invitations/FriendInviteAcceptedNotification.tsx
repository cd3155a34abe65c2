import { EntryPoint } from '@/core/analytics/EntryPoint'
import { Trans } from '@/core/i18n/Trans'
import { useDialog } from '@/ui/dialogs/useDialog'
import { NotificationRow } from '../row/NotificationRow'
import { type NotificationProps, useNotification } from '../row/useNotification'
import { ConversationPrompt } from './ConversationPrompt'

/** Somebody has accepted the person's invitation to be friends. A tap leads to a conversation with them. */
export function FriendInviteAcceptedNotification({ currentUserId, ...props }: NotificationProps) {
  const notification = useNotification(props.notification)
  const prompt = useDialog((_, controls) => (
    <ConversationPrompt
      {...controls}
      user={notification.sender!}
      currentUserId={currentUserId}
      entryPoint={EntryPoint.NOTIFICATIONS_FRIEND_INVITE_ACCEPTED}
    />
  ))
  return (
    <>
      <NotificationRow notification={notification} onClick={() => prompt.open()}>
        <Trans
          i18nKey="ACCEPTED_YOUR_FRIEND_INVITE_YOU_CAN_NOW_CHAT"
          values={{ user: notification.senderName }}
          components={{ USER: <b /> }}
        />
      </NotificationRow>
      {prompt.dialog}
    </>
  )
}
