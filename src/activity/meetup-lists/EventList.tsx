import { sortBy } from 'es-toolkit'
import { useDeferredValue, useMemo, useRef } from 'react'
import { graphql } from 'react-relay'
import type { EventList_activeQuillmarLiveEvents$key } from '@/__generated__/EventList_activeQuillmarLiveEvents.graphql'
import type { EventList_events$key } from '@/__generated__/EventList_events.graphql'
import type { EventList_me$key } from '@/__generated__/EventList_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { ListRow } from '@/ui/lists/ListRow'
import { useScrollAnchor } from '@/ui/lists/useScrollAnchor'
import { TestIds, TestListIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import { IntersectionViewportContext } from '@/ui/viewport/IntersectionViewportContext'
import { EventCardLazyLoader } from './EventCardLazyLoader'
import styles from './EventList.module.css'
import { EventListItem } from './EventListItem'
import { LiveEventListItem } from './LiveEventListItem'

/** More than fit on any screen. The others are drawn when they come near the view. */
const FIRST_ROWS = 6
/** The approximate height of a row, in pixels. */
const ROW_HEIGHT = 268

interface Props {
  me: EventList_me$key
  events: EventList_events$key
  /** The game's live events, which come before the meetups. */
  activeQuillmarLiveEvents?: EventList_activeQuillmarLiveEvents$key
  /** Names the list, for analytics. */
  entryPoint: string
}

/**
 * Meetups, the earliest first. Rows stay mounted to remember whether they were in view, but draw their card only near
 * the view. The list needs an `EventDetailsProvider` around it, which opens the meetups.
 */
export default function EventList({ entryPoint, ...props }: Props) {
  const { t } = useTranslation()
  const events = useFragmentData(
    graphql`
      fragment EventList_events on Event @relay(plural: true) {
        id
        eventTime
        ...EventListItem_event
        ...EventCard_event @arguments(skipLoadingMembers: true)
      }
    `,
    props.events,
  )
  const me = useFragmentData(
    graphql`
      fragment EventList_me on User {
        ...EventCard_me
      }
    `,
    props.me,
  )
  const liveEvents = useFragmentData(
    graphql`
      fragment EventList_activeQuillmarLiveEvents on QuillmarLiveEvent @relay(plural: true) {
        id
        ...LiveEventListItem_quillmarLiveEvent
      }
    `,
    props.activeQuillmarLiveEvents ?? [],
  )
  const sorted = sortBy(events, [({ eventTime }) => parseTimestampMs(eventTime)])
  // Renders the visible rows first and the others with a lower priority, so that the page opens at once.
  const rows = useDeferredValue(sorted, sorted.slice(0, FIRST_ROWS))
  const viewport = useRef<HTMLDivElement>(null)
  useScrollAnchor(viewport)
  const area = useMemo(() => ({ getNearestDefinedViewport: () => viewport.current }), [])

  if (!events.length && !liveEvents.length) {
    return (
      <p className={styles.empty}>
        <UIText weight="medium" color="dark">
          {t('NO_MEETUPS')}
        </UIText>
      </p>
    )
  }
  return (
    <IntersectionViewportContext value={area}>
      <div ref={viewport} className={styles.viewport} data-test-id={TestIds.EventListSlideContainer}>
        <ul className={styles.list}>
          {liveEvents.map((liveEvent) => (
            <UIErrorBoundarySilent key={liveEvent.id}>
              <li>
                <LiveEventListItem quillmarLiveEvent={liveEvent} />
              </li>
            </UIErrorBoundarySilent>
          ))}
          {rows.map((event, index) => (
            <li key={event.id} className={styles.meetup} data-test-list-id={TestListIds.EventListItemId}>
              <EventCardLazyLoader eventId={event.id} event={event}>
                {(card, isDoneLoadingEventMembership) => (
                  <ListRow viewport={viewport} expectedHeight={index < FIRST_ROWS ? undefined : ROW_HEIGHT}>
                    <EventListItem
                      event={event}
                      card={card}
                      isDoneLoadingEventMembership={isDoneLoadingEventMembership}
                      me={me}
                      entryPoint={entryPoint}
                    />
                  </ListRow>
                )}
              </EventCardLazyLoader>
            </li>
          ))}
        </ul>
      </div>
    </IntersectionViewportContext>
  )
}
