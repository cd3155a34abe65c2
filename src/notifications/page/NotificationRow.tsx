import { NotificationFrame, type NotificationFrameProps } from './NotificationFrame'
import { NotificationSenderAvatar } from './NotificationSenderAvatar'
import type { Notification } from './useNotification'

interface Props extends NotificationFrameProps {
  notification: Notification
}

/** The frame of news about what somebody has done. */
export const NotificationRow = ({ notification: { sender, sentAt }, ...frame }: Props) => (
  <NotificationFrame
    {...frame}
    sentAt={sentAt}
    picture={sender && <NotificationSenderAvatar sender={sender} />}
  />
)
