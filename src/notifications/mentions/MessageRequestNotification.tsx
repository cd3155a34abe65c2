import { Trans } from '@/core/i18n/Trans'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { getDmChannelPath, getMessageRequestsPath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { NotificationRow } from '../page/NotificationRow'
import { type NotificationProps, useNotification } from '../page/useNotification'

/** Somebody who is no friend would like to write. A tap leads to their request, or to all if it isn't known. */
export function MessageRequestNotification(props: NotificationProps) {
  const navigate = useNavigate()
  const notification = useNotification(props.notification)
  const { channelId } = notification.metadata
  const path = channelId ? getDmChannelPath(channelId) : getMessageRequestsPath()
  return (
    <NotificationRow
      notification={notification}
      onClick={() => navigate(path, { state: LEAVE_BY_STEP_BACK })}
    >
      <Trans
        i18nKey="MESSAGE_REQUEST_RECEIVED"
        values={{ displayName: notification.senderName }}
        components={{ 0: <b /> }}
      />
    </NotificationRow>
  )
}
