import { useState } from 'react'
import { graphql } from 'react-relay'
import type { EventSoonNotification_Query } from '@/__generated__/EventSoonNotification_Query.graphql'
import { useLazyQuery } from '@/core/graphql/useLazyQuery'
import { getClubFeedEventDetailsPath } from '@/core/navigation/routes/clubPaths'
import { IntersectionViewportObserver } from '@/ui/viewport/IntersectionViewportObserver'
import { type NotificationProps, useNotification } from '../row/useNotification'
import { CheckInReminder } from './CheckInReminder'
import { MeetupNotificationRow } from './MeetupNotificationRow'

/**
 * A meetup that the person is going to starts soon. A tap leads to its page, where they check in. Whether they can is
 * only requested once the row has been in view for half a second, and after a failure when it comes back.
 */
export function EventSoonNotification({ currentUserId, ...props }: NotificationProps) {
  const notification = useNotification(props.notification)
  const { eventId } = notification.metadata
  const isMine = notification.sender?.id === currentUserId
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
      <MeetupNotificationRow
        notification={notification}
        text={isMine ? 'YOUR_MEETUP_STARTING_SOON' : 'MEETUP_STARTING_SOON'}
        getPath={getClubFeedEventDetailsPath}
        besideAge={<CheckInReminder event={data?.event} />}
      />
    </IntersectionViewportObserver>
  )
}
