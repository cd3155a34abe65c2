import { Trans } from '@/core/i18n/Trans'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { getClubFeedEventPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { NotificationRow } from '../page/NotificationRow'
import { type NotificationProps, useNotification } from '../page/useNotification'

/** Somebody has invited the person to a meetup. A tap leads to it, in the list of its group. */
export function EventInviteNotification(props: NotificationProps) {
  const navigate = useNavigate()
  const notification = useNotification(props.notification)
  const { clubId, eventId, eventName } = notification.metadata
  const open = () => navigate(getClubFeedEventPath(clubId, eventId), { state: LEAVE_BY_STEP_BACK })
  return (
    <NotificationRow notification={notification} onClick={clubId && eventId ? open : undefined}>
      <Trans
        i18nKey="INVITED_TO_MEETUP"
        values={{ user: notification.senderName, meetup: eventName }}
        components={{ USER: <b />, MEETUP: <b /> }}
      />
    </NotificationRow>
  )
}
