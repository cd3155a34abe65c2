import { graphql } from 'react-relay'
import type { HappeningSoonSection_activeQuillmarLiveEvents$key } from '@/__generated__/HappeningSoonSection_activeQuillmarLiveEvents.graphql'
import type { HappeningSoonSection_mapObjects$key } from '@/__generated__/HappeningSoonSection_mapObjects.graphql'
import type { HappeningSoonSection_me$key } from '@/__generated__/HappeningSoonSection_me.graphql'
import type { HappeningSoonSection_upcomingCommunityEvents$key } from '@/__generated__/HappeningSoonSection_upcomingCommunityEvents.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useLeaveGameCheck } from '@/map/objects/cards/parts/useLeaveGameCheck'
import { EventDetailsProvider } from '@/meetups/card/lazyCards'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { TestIds, TestListIds } from '@/ui/test-ids'
import { ActivityCenterSlideId } from '../frame/slides/ActivityCenterSlideId'
import { MeetupSection } from '../meetup-lists/MeetupSection'
import { QuillmarLiveEventCard } from '../meetup-lists/QuillmarLiveEventCard'

interface Props {
  me: HappeningSoonSection_me$key
  mapObjects: HappeningSoonSection_mapObjects$key
  /** The game's live events. Only Morletta's own channel has any. */
  activeQuillmarLiveEvents: HappeningSoonSection_activeQuillmarLiveEvents$key
  upcomingCommunityEvents: HappeningSoonSection_upcomingCommunityEvents$key
}

/** The meetups near the person, the earliest first. Live events that have meetups of their own come before them. */
export function HappeningSoonSection(props: Props) {
  const { t } = useTranslation()
  const mayLeave = useLeaveGameCheck()
  const mapObjects = useFragmentData(
    graphql`
      fragment HappeningSoonSection_mapObjects on MapObject @relay(plural: true) {
        event {
          ...MeetupSection_events
        }
      }
    `,
    props.mapObjects,
  )
  const me = useFragmentData(
    graphql`
      fragment HappeningSoonSection_me on User {
        ...MeetupSection_me
      }
    `,
    props.me,
  )
  const liveEvents = useFragmentData(
    graphql`
      fragment HappeningSoonSection_activeQuillmarLiveEvents on QuillmarLiveEvent @relay(plural: true) {
        id
        ...QuillmarLiveEventCard_quillmarLiveEvent
        ...EventList_activeQuillmarLiveEvents
      }
    `,
    props.activeQuillmarLiveEvents,
  )
  const communityMeetups = useFragmentData(
    graphql`
      fragment HappeningSoonSection_upcomingCommunityEvents on Event @relay(plural: true) {
        quillmarLiveEventId
      }
    `,
    props.upcomingCommunityEvents,
  )
  const events = mapObjects.flatMap(({ event }) => event ?? [])
  // Beside meetups, a single live event has no card, only a row on the page with all of them.
  const withCard = liveEvents.length > 1 || !events.length ? liveEvents : []
  return (
    <EventDetailsProvider onBeforeAction={mayLeave}>
      <MeetupSection
        title={t('HAPPENING_SOON')}
        me={me}
        events={events}
        entryPoint="HappeningSoonInAC"
        firstCards={withCard
          .filter(({ id }) => communityMeetups.some(({ quillmarLiveEventId }) => quillmarLiveEventId === id))
          .map((liveEvent) => (
            <li key={liveEvent.id}>
              <UIErrorBoundarySilent>
                <QuillmarLiveEventCard quillmarLiveEvent={liveEvent} />
              </UIErrorBoundarySilent>
            </li>
          ))}
        slide={{
          id: ActivityCenterSlideId.VIEW_ALL_MEETUPS,
          title: t('NEARBY_MEETUPS'),
          entryPoint: 'HappeningSoonViewAll',
          activeQuillmarLiveEvents: communityMeetups.length ? liveEvents : [],
          dataTestId: TestIds.ActivityCenterNearbyMeetupsSectionId,
        }}
        dataTestId={TestIds.HappeningSoonCarouselId}
        cardTestListId={TestListIds.HappeningSoonSectionCardId}
      />
    </EventDetailsProvider>
  )
}
