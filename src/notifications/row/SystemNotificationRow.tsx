import notifications from 'ionicons/svg/notifications.svg?raw'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIIcon } from '@/ui/text/UIIcon'
import { NotificationFrame, type NotificationFrameProps } from './NotificationFrame'
import type { Notification } from './useNotification'

interface Props extends Pick<NotificationFrameProps, 'children' | 'hasLink' | 'onClick'> {
  notification: Notification
}

/** The frame of news about the person's own account. */
export const SystemNotificationRow = ({ notification, ...frame }: Props) => (
  <NotificationFrame
    {...frame}
    sentAt={notification.sentAt}
    picture={<UIAvatar size={56} avatarContent={<UIIcon icon={notifications} size={25} color="white" />} />}
  />
)
