import { type ReactNode, startTransition, useEffect, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import { createOperationDescriptor, getRequest } from 'relay-runtime'
import type { EventCard_event$key } from '@/__generated__/EventCard_event.graphql'
import type { EventCardLazyLoader_Query$data } from '@/__generated__/EventCardLazyLoader_Query.graphql'
import { markMeetupSeen } from '@/meetups/attendance/markMeetupSeen'
import { classNames } from '@/ui/classNames'
import { IntersectionViewportObserver } from '@/ui/viewport/IntersectionViewportObserver'
import styles from './EventCardLazyLoader.module.css'

interface Loading {
  /** What the network, or the store before it, has answered. */
  answer?: EventCardLazyLoader_Query$data
  hasFailed?: boolean
}

/** Asks for a meetup with its guests, once, as soon as somebody wants it. */
function useEventWithMembers(eventId: string, isWanted: boolean): Loading {
  const environment = useRelayEnvironment()
  const [loading, setLoading] = useState<Loading>({})
  useEffect(() => {
    if (!isWanted) return
    const query = getRequest(graphql`
      query EventCardLazyLoader_Query($eventId: ID!) {
        event(id: $eventId) {
          id
          ...EventCard_event
        }
      }
    `)
    const operation = createOperationDescriptor(query, { eventId })
    const show = () => {
      const answer = environment.lookup(operation.fragment).data as EventCardLazyLoader_Query$data
      // Cards fill up while the list scrolls on.
      startTransition(() => setLoading({ answer }))
    }
    const retention = environment.retain(operation)
    if (environment.check(operation).status !== 'missing') show()
    const request = environment.execute({ operation }).subscribe({
      complete: show,
      error: () => setLoading((loading) => (loading.answer ? loading : { hasFailed: true })),
    })
    return () => {
      request.unsubscribe()
      retention.dispose()
    }
  }, [environment, eventId, isWanted])
  return loading
}

interface Props {
  eventId: string
  /** The meetup without its guests. */
  event: EventCard_event$key
  className?: string
  /** Draws the card, without its guests until they have come. */
  children: (event: EventCard_event$key, isDoneLoadingEventMembership: boolean) => ReactNode
}

/**
 * Stands around the card of a meetup whose list has come without guests. They load once it has been in view for half a
 * second; without an answer there is no card. One that was in view is marked as seen when it leaves the list.
 */
export function EventCardLazyLoader({ eventId, event, className, children }: Props) {
  const environment = useRelayEnvironment()
  const [wasInView, setWasInView] = useState(false)
  useEffect(() => {
    if (wasInView) return () => markMeetupSeen(environment, eventId)
  }, [environment, eventId, wasInView])
  const { answer, hasFailed } = useEventWithMembers(eventId, wasInView)
  return hasFailed ? null : (
    <div className={classNames(styles.place, className)}>
      <IntersectionViewportObserver
        stopObservingAfterIntersected
        onElementEnter={() => setWasInView(true)}
        className={styles.watched}
      />
      {children(answer?.event ?? event, answer !== undefined)}
    </div>
  )
}
