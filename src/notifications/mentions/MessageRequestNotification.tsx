import { graphql } from 'react-relay'
import type { MessageRequestNotification_notification$key } from '@/__generated__/MessageRequestNotification_notification.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { Trans } from '@/core/i18n/Trans'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { getDmChannelPath, getMessageRequestsPath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { usePersonName } from '@/ui/people/usePersonName'
import { NotificationRow } from '../page/NotificationRow'
import { readMetadata } from '../page/readMetadata'

interface Props {
  notification: MessageRequestNotification_notification$key
}

/** Somebody who is no friend would like to write. A tap leads to their request, or to all if it isn't known. */
export function MessageRequestNotification(props: Props) {
  const navigate = useNavigate()
  const getName = usePersonName()
  const notification = useFragmentData(
    graphql`
      fragment MessageRequestNotification_notification on Notification {
        metadata
        sender {
          username
          displayName
        }
        ...NotificationRow_notification
      }
    `,
    props.notification,
  )
  const { channelId } = readMetadata(notification.metadata)
  const path = channelId ? getDmChannelPath(channelId) : getMessageRequestsPath()
  return (
    <NotificationRow
      notification={notification}
      onClick={() => navigate(path, { state: LEAVE_BY_STEP_BACK })}
    >
      <Trans
        i18nKey="MESSAGE_REQUEST_RECEIVED"
        values={{ displayName: getName(notification.sender!) }}
        components={{ 0: <b /> }}
      />
    </NotificationRow>
  )
}
