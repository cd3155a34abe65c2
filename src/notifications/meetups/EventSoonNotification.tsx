import { useState } from 'react'
import { graphql } from 'react-relay'
import type { EventSoonNotification_Query } from '@/__generated__/EventSoonNotification_Query.graphql'
import { useLazyQuery } from '@/core/graphql/useLazyQuery'
import { Trans } from '@/core/i18n/Trans'
import { getClubFeedEventDetailsPath } from '@/core/navigation/routes/clubPaths'
import { IntersectionViewportObserver } from '@/ui/viewport/IntersectionViewportObserver'
import { NotificationRow } from '../page/NotificationRow'
import { type NotificationProps, useNotification } from '../page/useNotification'
import { CheckInReminder } from './CheckInReminder'

/**
 * A meetup to which the person goes is about to begin. A tap leads to its page, where they check in. Whether they can
 * is only asked once the row has been in view for half a second, and after a failure again when it comes back.
 */
export function EventSoonNotification(props: NotificationProps) {
  const notification = useNotification(props.notification)
  const { clubId, eventId, eventName } = notification.metadata
  const [wasInView, setWasInView] = useState(false)
  const { data, failure, retry } = useLazyQuery<EventSoonNotification_Query>(
    graphql`
      query EventSoonNotification_Query($eventId: ID!) {
        event(id: $eventId) {
          ...CheckInReminder_event
        }
      }
    `,
    { eventId },
    wasInView && eventId !== '',
  )
  return (
    <IntersectionViewportObserver onElementEnter={() => (failure ? retry() : setWasInView(true))}>
      <NotificationRow
        notification={notification}
        path={clubId && eventId && getClubFeedEventDetailsPath(clubId, eventId)}
        besideAge={<CheckInReminder event={data?.event} />}
      >
        <Trans
          i18nKey="MEETUP_STARTING_SOON"
          values={{ user: notification.senderName, meetup: eventName }}
          components={{ USER: <b />, MEETUP: <b /> }}
        />
      </NotificationRow>
    </IntersectionViewportObserver>
  )
}
