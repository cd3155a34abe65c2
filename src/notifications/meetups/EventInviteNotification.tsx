import { graphql } from 'react-relay'
import type { EventInviteNotification_notification$key } from '@/__generated__/EventInviteNotification_notification.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { Trans } from '@/core/i18n/Trans'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { getClubFeedEventPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { usePersonName } from '@/ui/people/usePersonName'
import { NotificationRow } from '../page/NotificationRow'
import { readMetadata } from '../page/readMetadata'

interface Props {
  notification: EventInviteNotification_notification$key
}

/** Somebody has invited the person to a meetup. A tap leads to it, in the list of its group. */
export function EventInviteNotification(props: Props) {
  const navigate = useNavigate()
  const getName = usePersonName()
  const notification = useFragmentData(
    graphql`
      fragment EventInviteNotification_notification on Notification {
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
  const { clubId, eventId, eventName } = readMetadata(notification.metadata)
  const open = () => navigate(getClubFeedEventPath(clubId, eventId), { state: LEAVE_BY_STEP_BACK })
  return (
    <NotificationRow notification={notification} onClick={clubId && eventId ? open : undefined}>
      <Trans
        i18nKey="INVITED_TO_MEETUP"
        values={{ user: getName(notification.sender!), meetup: eventName }}
        components={{ USER: <b />, MEETUP: <b /> }}
      />
    </NotificationRow>
  )
}
