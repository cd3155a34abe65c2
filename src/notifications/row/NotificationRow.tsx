import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { useNavigate } from '@/core/navigation/useNavigate'
import { NotificationFrame, type NotificationFrameProps } from './NotificationFrame'
import { NotificationSenderAvatar } from './NotificationSenderAvatar'
import type { Notification } from './useNotification'

interface Props extends NotificationFrameProps {
  notification: Notification
  /** The page that a tap leads to, in place of `onClick`. Empty if it isn't known. */
  path?: string
}

/** The frame of news about what somebody has done. */
export function NotificationRow({ notification: { sender, sentAt }, path, ...frame }: Props) {
  const navigate = useNavigate()
  return (
    <NotificationFrame
      {...frame}
      onClick={path ? () => navigate(path, { state: GO_BACK_ON_CLOSE }) : frame.onClick}
      sentAt={sentAt}
      picture={sender && <NotificationSenderAvatar sender={sender} />}
    />
  )
}
