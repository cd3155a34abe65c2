import { graphql } from 'react-relay'
import type { EventPreviewCard_event$key } from '@/__generated__/EventPreviewCard_event.graphql'
import type { EventPreviewCard_me$key } from '@/__generated__/EventPreviewCard_me.graphql'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { EventCard, EventDetailsProvider } from '@/meetups/card/lazyCards'

const ENTRY_DATA = { entryPoint: EntryPoint.MAP }

interface Props {
  event: EventPreviewCard_event$key
  me: EventPreviewCard_me$key
}

/** A meetup. A tap opens it. */
export function EventPreviewCard(props: Props) {
  const event = useFragmentData(
    graphql`
      fragment EventPreviewCard_event on Event {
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
  return (
    <EventDetailsProvider>
      <EventCard event={event} me={me} entryData={ENTRY_DATA} />
    </EventDetailsProvider>
  )
}
