import { Trans } from '@/core/i18n/Trans'
import { getDmChannelPath, getMessageRequestsPath } from '@/core/navigation/routes/messagePaths'
import { NotificationRow } from '../row/NotificationRow'
import { type NotificationProps, useNotification } from '../row/useNotification'

/** Somebody who is not a friend would like to write. A tap leads to their request, or to all if it isn't known. */
export function MessageRequestNotification(props: NotificationProps) {
  const notification = useNotification(props.notification)
  const { channelId } = notification.metadata
  return (
    <NotificationRow
      notification={notification}
      path={channelId ? getDmChannelPath(channelId) : getMessageRequestsPath()}
    >
      <Trans
        i18nKey="MESSAGE_REQUEST_RECEIVED"
        values={{ displayName: notification.senderName }}
        components={{ 0: <b /> }}
      />
    </NotificationRow>
  )
}
