import { useCallback, useLayoutEffect, useRef, useState } from 'react'
import { graphql } from 'react-relay'
import type {
  EventCardList_events$data,
  EventCardList_events$key,
} from '@/__generated__/EventCardList_events.graphql'
import type { EventCardList_me$data, EventCardList_me$key } from '@/__generated__/EventCardList_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import { DialogErrorBoundary } from '@/ui/dialogs/DialogErrorBoundary'
import { ListRow } from '@/ui/lists/ListRow'
import { getScrollParent } from '@/ui/viewport/getScrollParent'
import type { EntryData } from '../actions/EventRendererContext'
import { EventCard } from './EventCard'
import styles from './EventCardList.module.css'

const EventDetailsQR = lazyPart(() => import('../details/EventDetailsQR'))

type Meetup = EventCardList_events$data[number]

/** More than fit on any screen. The others are drawn when they come near the view. */
const FIRST_CARDS = 6
/** About, in pixels. */
const CARD_HEIGHT = 182

interface CardProps {
  event: Meetup
  me: EventCardList_me$data
  entryData: EntryData
  noCardStyles?: boolean
  openDetails: (event: Meetup) => void
}

const Card = ({ openDetails, event, ...card }: CardProps) => (
  <div className={card.noCardStyles ? undefined : styles.card}>
    <EventCard {...card} event={event} onClick={() => openDetails(event)} />
  </div>
)

interface Props {
  events: EventCardList_events$key
  me: EventCardList_me$key
  entryData: EntryData
  noCardStyles?: boolean
}

/** Meetups as cards, and the pane in which each of them opens. */
export default function EventCardList(props: Props) {
  const { entryData, noCardStyles } = props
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
  const [opened, setOpened] = useState<Meetup | null>(null)
  const [isOpen, setIsOpen] = useState(false)
  const openDetails = useCallback((event: Meetup) => {
    setOpened(event)
    setIsOpen(true)
  }, [])

  const list = useRef<HTMLDivElement>(null)
  const viewport = useRef<HTMLElement>(null)
  // Before the rows begin to watch it.
  useLayoutEffect(() => {
    viewport.current = getScrollParent(list.current!.parentElement) as HTMLElement
  }, [])
  return (
    <div ref={list} className={styles.list}>
      {events.map((event, index) => (
        <ListRow
          key={event.id}
          viewport={viewport}
          expectedHeight={index < FIRST_CARDS ? undefined : CARD_HEIGHT}
        >
          <Card
            event={event}
            me={me}
            entryData={entryData}
            noCardStyles={noCardStyles}
            openDetails={openDetails}
          />
        </ListRow>
      ))}
      {opened && (
        <DialogErrorBoundary forget={() => setOpened(null)}>
          <EventDetailsQR
            eventId={opened.id}
            clubId={opened.club?.id}
            entryData={entryData}
            isOpen={isOpen}
            close={() => setIsOpen(false)}
            onDidDismiss={() => setOpened(null)}
          />
        </DialogErrorBoundary>
      )}
    </div>
  )
}
