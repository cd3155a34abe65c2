import { graphql } from 'react-relay'
import type { NotificationRow_notification$key } from '@/__generated__/NotificationRow_notification.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { NotificationFrame, type NotificationFrameProps } from './NotificationFrame'
import { NotificationSenderAvatar } from './NotificationSenderAvatar'

interface Props extends NotificationFrameProps {
  notification: NotificationRow_notification$key
}

/** The frame of news about what somebody has done. */
export function NotificationRow({ notification, ...frame }: Props) {
  const { sentAt, sender } = useFragmentData(
    graphql`
      fragment NotificationRow_notification on Notification {
        sentAt
        sender {
          ...NotificationSenderAvatar_sender
        }
      }
    `,
    notification,
  )
  return (
    <NotificationFrame
      {...frame}
      sentAt={sentAt}
      picture={sender && <NotificationSenderAvatar sender={sender} />}
    />
  )
}
