import { sortBy } from 'es-toolkit'
import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { EventList_activeQuillmarLiveEvents$key } from '@/__generated__/EventList_activeQuillmarLiveEvents.graphql'
import type { MeetupSection_events$key } from '@/__generated__/MeetupSection_events.graphql'
import type { MeetupSection_me$key } from '@/__generated__/MeetupSection_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { UINavPane } from '@/ui/slides/UINavPane'
import { ActivitySectionHeader } from '../frame/ActivitySectionHeader'
import { ActivitySectionRoot } from '../frame/ActivitySectionRoot'
import type { ActivityCenterSlideId } from '../frame/slides/ActivityCenterSlideId'
import { ActivityCenterSlidePortal } from '../frame/slides/ActivityCenterSlidePortal'
import { useActivityCenterView } from '../frame/slides/ActivityCenterViewContext'
import { ViewMoreButton } from '../frame/ViewMoreButton'
import { ActivityCenterEventCard } from './ActivityCenterEventCard'
import { CardRow } from './CardRow'
import { EventCardLazyLoader } from './EventCardLazyLoader'
import EventList from './EventList'

/** How many meetups the section itself shows. */
const MAX_CARDS = 3

interface Props {
  title: string
  me: MeetupSection_me$key
  events: MeetupSection_events$key
  /** Names the cards, for analytics. */
  entryPoint: string
  /** Shown before the meetups. */
  firstCards?: ReactNode[]
  /** The page with all of them. */
  slide: {
    id: ActivityCenterSlideId
    title: string
    entryPoint: string
    activeQuillmarLiveEvents?: EventList_activeQuillmarLiveEvents$key
    dataTestId?: string
  }
  dataTestId?: string
  cardTestListId?: string
}

/**
 * The next few meetups in a row of cards, and a button for the page with all of them. Without any cards, only that page
 * renders, so that it stays open if somebody is looking at it.
 */
export function MeetupSection({ title, entryPoint, firstCards = [], slide, ...props }: Props) {
  const events = useFragmentData(
    graphql`
      fragment MeetupSection_events on Event @relay(plural: true) {
        id
        eventTime
        ...EventCard_event @arguments(skipLoadingMembers: true)
        ...EventList_events
      }
    `,
    props.events,
  )
  const me = useFragmentData(
    graphql`
      fragment MeetupSection_me on User {
        ...EventCard_me
        ...EventList_me
      }
    `,
    props.me,
  )
  const { showView, hideView } = useActivityCenterView()
  const viewAll = () => showView(slide.id)
  const first = sortBy(events, [({ eventTime }) => parseTimestampMs(eventTime)]).slice(0, MAX_CARDS)
  return (
    <>
      <ActivityCenterSlidePortal slideId={slide.id}>
        <UINavPane
          title={slide.title}
          onClickBack={() => hideView(slide.id)}
          respectSafeArea
          scrollable={false}
          dataTestId={slide.dataTestId}
        >
          <EventList
            me={me}
            events={events}
            activeQuillmarLiveEvents={slide.activeQuillmarLiveEvents}
            entryPoint={slide.entryPoint}
          />
        </UINavPane>
      </ActivityCenterSlidePortal>
      {events.length + firstCards.length > 0 && (
        <ActivitySectionRoot hasHorizontalScroll>
          <ActivitySectionHeader title={title} onClickViewAll={viewAll} />
          <CardRow
            label={title}
            end={events.length > MAX_CARDS && <ViewMoreButton onClick={viewAll} />}
            dataTestId={props.dataTestId}
          >
            {firstCards}
            {first.map((event) => (
              <li key={event.id} data-test-list-id={props.cardTestListId}>
                <UIErrorBoundarySilent>
                  <EventCardLazyLoader eventId={event.id} event={event}>
                    {(card, isDoneLoadingEventMembership) => (
                      <ActivityCenterEventCard
                        event={card}
                        me={me}
                        entryPoint={entryPoint}
                        isDoneLoadingEventMembership={isDoneLoadingEventMembership}
                      />
                    )}
                  </EventCardLazyLoader>
                </UIErrorBoundarySilent>
              </li>
            ))}
          </CardRow>
        </ActivitySectionRoot>
      )}
    </>
  )
}
