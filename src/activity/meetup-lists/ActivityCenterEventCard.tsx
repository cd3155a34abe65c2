import { Suspense } from 'react'
import type { EventCard_event$key } from '@/__generated__/EventCard_event.graphql'
import type { EventCard_me$key } from '@/__generated__/EventCard_me.graphql'
import { EventCard } from '@/meetups/card/lazyCards'

interface Props {
  event: EventCard_event$key
  me: EventCard_me$key
  /** Names the list, for analytics. */
  entryPoint: string
  isDoneLoadingEventMembership: boolean
}

/** A meetup's card in a list. While its data is missing, the other cards still show. */
export const ActivityCenterEventCard = ({ entryPoint, ...card }: Props) => (
  <Suspense>
    <EventCard {...card} entryData={{ entryPoint }} />
  </Suspense>
)
