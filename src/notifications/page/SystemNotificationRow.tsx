import notifications from 'ionicons/svg/notifications.svg?raw'
import { graphql } from 'react-relay'
import type { SystemNotificationRow_notification$key } from '@/__generated__/SystemNotificationRow_notification.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIIcon } from '@/ui/text/UIIcon'
import { NotificationFrame, type NotificationFrameProps } from './NotificationFrame'

interface Props extends Pick<NotificationFrameProps, 'children' | 'hasLink' | 'onClick'> {
  notification: SystemNotificationRow_notification$key
}

/** The frame of news about the person's own account. */
export function SystemNotificationRow({ notification, ...frame }: Props) {
  const { sentAt } = useFragmentData(
    graphql`
      fragment SystemNotificationRow_notification on Notification {
        sentAt
      }
    `,
    notification,
  )
  return (
    <NotificationFrame
      {...frame}
      sentAt={sentAt}
      picture={<UIAvatar size={56} avatarContent={<UIIcon icon={notifications} size={25} color="white" />} />}
    />
  )
}
