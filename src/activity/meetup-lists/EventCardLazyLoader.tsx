import { type ReactNode, useEffect, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { EventCard_event$key } from '@/__generated__/EventCard_event.graphql'
import type { EventCardLazyLoader_Query } from '@/__generated__/EventCardLazyLoader_Query.graphql'
import { useLazyQuery } from '@/core/graphql/useLazyQuery'
import { markMeetupSeen } from '@/meetups/attendance/markMeetupSeen'
import { classNames } from '@/ui/classNames'
import { IntersectionViewportObserver } from '@/ui/viewport/IntersectionViewportObserver'
import styles from './EventCardLazyLoader.module.css'

interface Props {
  eventId: string
  /** The meetup without its guests. */
  event: EventCard_event$key
  className?: string
  /** Draws the card, at first without guests. */
  children: (event: EventCard_event$key, isDoneLoadingEventMembership: boolean) => ReactNode
}

/**
 * Wraps a meetup's card in a list that was loaded without guests. They load once the card has been in view for half a
 * second; if the backend refuses that, the card disappears. A card that was in view is marked as seen when it unmounts.
 */
export function EventCardLazyLoader({ eventId, event, className, children }: Props) {
  const environment = useRelayEnvironment()
  const [wasInView, setWasInView] = useState(false)
  useEffect(() => {
    if (wasInView) return () => markMeetupSeen(environment, eventId)
  }, [environment, eventId, wasInView])
  const { data, isRefused } = useLazyQuery<EventCardLazyLoader_Query>(
    graphql`
      query EventCardLazyLoader_Query($eventId: ID!) {
        event(id: $eventId) {
          id
          ...EventCard_event
        }
      }
    `,
    { eventId },
    wasInView,
  )
  return isRefused ? null : (
    <div className={classNames(styles.place, className)}>
      <IntersectionViewportObserver
        stopObservingAfterIntersected
        onElementEnter={() => setWasInView(true)}
        className={styles.watched}
      />
      {children(data?.event ?? event, data !== undefined)}
    </div>
  )
}
