import { Trans } from '@/core/i18n/Trans'
import { getClubFeedEventPath } from '@/core/navigation/routes/clubPaths'
import { NotificationRow } from '../page/NotificationRow'
import { type NotificationProps, useNotification } from '../page/useNotification'

/** Somebody has invited the person to a meetup. A tap leads to it, in the list of its group. */
export function EventInviteNotification(props: NotificationProps) {
  const notification = useNotification(props.notification)
  const { clubId, eventId, eventName } = notification.metadata
  return (
    <NotificationRow
      notification={notification}
      path={clubId && eventId && getClubFeedEventPath(clubId, eventId)}
    >
      <Trans
        i18nKey="INVITED_TO_MEETUP"
        values={{ user: notification.senderName, meetup: eventName }}
        components={{ USER: <b />, MEETUP: <b /> }}
      />
    </NotificationRow>
  )
}
