import { useState } from 'react'
import { graphql } from 'react-relay'
import type { EventCardList_events$key } from '@/__generated__/EventCardList_events.graphql'
import type { EventCardList_me$key } from '@/__generated__/EventCardList_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import type { EntryData } from '../actions/EventRendererContext'
import { EventCard } from './EventCard'
import styles from './EventCardList.module.css'

const EventDetailsQR = lazyPart(() => import('../details/EventDetailsQR'))

interface Props {
  events: EventCardList_events$key
  me: EventCardList_me$key
  entryData: EntryData
  noCardStyles?: boolean
}

/** Meetups as cards, and the pane in which each of them opens. */
export default function EventCardList({ entryData, noCardStyles, ...props }: Props) {
  const events = useFragmentData(
    graphql`
      fragment EventCardList_events on Event @relay(plural: true) {
        id
        club {
          id
        }
        ...EventCard_event
      }
    `,
    props.events,
  )
  const me = useFragmentData(
    graphql`
      fragment EventCardList_me on User {
        ...EventCard_me
      }
    `,
    props.me,
  )
  const [details, setDetails] = useState<{ eventId: string; clubId?: string } | null>(null)
  const [isOpen, setIsOpen] = useState(false)
  return (
    <div className={styles.cards}>
      {events.map((event) => (
        <EventCard
          key={event.id}
          event={event}
          me={me}
          entryData={entryData}
          noCardStyles={noCardStyles}
          onClick={() => {
            setDetails({ eventId: event.id, clubId: event.club?.id })
            setIsOpen(true)
          }}
        />
      ))}
      {details && (
        <EventDetailsQR
          {...details}
          entryData={entryData}
          isOpen={isOpen}
          close={() => setIsOpen(false)}
          onDidDismiss={() => setDetails(null)}
        />
      )}
    </div>
  )
}
