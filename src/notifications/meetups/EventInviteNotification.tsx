import { getClubFeedEventPath } from '@/core/navigation/routes/clubPaths'
import { type NotificationProps, useNotification } from '../row/useNotification'
import { MeetupNotificationRow } from './MeetupNotificationRow'

/** Somebody has invited the person to a meetup. */
export const EventInviteNotification = (props: NotificationProps) => (
  <MeetupNotificationRow
    notification={useNotification(props.notification)}
    text="INVITED_TO_MEETUP"
    getPath={getClubFeedEventPath}
  />
)
