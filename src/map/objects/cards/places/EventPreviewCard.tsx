import { useEffect } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { EventPreviewCard_event$key } from '@/__generated__/EventPreviewCard_event.graphql'
import type { EventPreviewCard_me$key } from '@/__generated__/EventPreviewCard_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { markMeetupSeen } from '@/meetups/attendance/markMeetupSeen'
import { EventCard, EventDetailsProvider } from '@/meetups/card/lazyCards'
import { useMeetupUpdates } from '@/meetups/model/useMeetupUpdates'
import { useMapFilters } from '../../../filters/MapFilterContext'
import { MapFilterType } from '../../../filters/MapFilterType'
import { useLeaveGameCheck } from '../parts/useLeaveGameCheck'

interface Props {
  event: EventPreviewCard_event$key
  me: EventPreviewCard_me$key
}

/** The card of a meetup. A tap opens the meetup, and when the card is closed, the meetup is marked as seen. */
export function EventPreviewCard(props: Props) {
  const environment = useRelayEnvironment()
  const { selectedMapFilters } = useMapFilters()
  const mayAct = useLeaveGameCheck()
  const event = useFragmentData(
    graphql`
      fragment EventPreviewCard_event on Event {
        id
        topicId
        ...EventCard_event
      }
    `,
    props.event,
  )
  const me = useFragmentData(
    graphql`
      fragment EventPreviewCard_me on User {
        ...EventCard_me
      }
    `,
    props.me,
  )
  const { id, topicId } = event
  useMeetupUpdates(topicId)
  useEffect(() => () => markMeetupSeen(environment, id), [environment, id])

  const hasMeetupsAlone =
    selectedMapFilters.length === 1 && selectedMapFilters[0]!.mapFilterType === MapFilterType.EVENTS
  return (
    <EventDetailsProvider onBeforeAction={mayAct}>
      <EventCard
        event={event}
        me={me}
        entryData={{ entryPoint: hasMeetupsAlone ? 'MapMeetupFiltered' : 'MapAll' }}
      />
    </EventDetailsProvider>
  )
}
