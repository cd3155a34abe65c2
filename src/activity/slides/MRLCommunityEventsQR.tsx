import { useEffect, useEffectEvent } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { MRLCommunityEventsQR_Query } from '@/__generated__/MRLCommunityEventsQR_Query.graphql'
import { AppInterop } from '@/core/host/AppInterop'
import { isEmbedded } from '@/core/host/hostBridge'
import { MarkMeetupsSeenMutation } from '@/meetups/attendance/MarkMeetupsSeenMutation'
import EventList from '../meetup-lists/EventList'
import { LocatedEvents } from '../meetup-lists/LocatedEvents'

/** Marks all meetups of the list as seen when the person goes back to the game. */
function MarkSeenOnLeaving({ meetupIds }: { meetupIds: string[] }) {
  const environment = useRelayEnvironment()
  const mark = useEffectEvent(() => {
    if (meetupIds.length) MarkMeetupsSeenMutation.commit(environment, { meetupIds }).catch(() => {})
  })
  useEffect(() => {
    const listener = () => mark()
    AppInterop.addLogoutListener(listener)
    return () => AppInterop.removeLogoutListener(listener)
  }, [])
  return null
}

interface Props {
  /** Only shows meetups for this live event. Without it, those for all of the game's live events. */
  liveEventId?: string
}

/** The meetups of a game's community that are near. */
export default function MRLCommunityEventsQR({ liveEventId }: Props) {
  return (
    <LocatedEvents<MRLCommunityEventsQR_Query>
      query={graphql`
        query MRLCommunityEventsQR_Query($input: UpcomingCommunityEventsInput!) {
          me {
            ...EventList_me
          }
          upcomingCommunityEvents(input: $input) {
            id
            ...EventList_events
          }
        }
      `}
      getVariables={(location) => ({ input: { location, liveEventId: liveEventId || null } })}
    >
      {({ me, upcomingCommunityEvents }) => {
        // Relay leaves a null in the list for a meetup that was deleted from the store.
        const meetups = upcomingCommunityEvents.filter(Boolean)
        return (
          me && (
            <>
              {isEmbedded && <MarkSeenOnLeaving meetupIds={meetups.map(({ id }) => id)} />}
              <EventList me={me} events={meetups} entryPoint="MrlCommunityEventsViewAll" />
            </>
          )
        )
      }}
    </LocatedEvents>
  )
}
