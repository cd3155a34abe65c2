import { Suspense } from 'react'
import type { EventCard_event$key } from '@/__generated__/EventCard_event.graphql'
import type { EventCard_me$key } from '@/__generated__/EventCard_me.graphql'
import { EventCard } from '@/meetups/card/lazyCards'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'

interface Props {
  event: EventCard_event$key
  me: EventCard_me$key
  /** Names the list, for analytics. */
  entryPoint: string
  isDoneLoadingEventMembership: boolean
}

/** A meetup's card in a list. It has boundaries of its own, so that loading or an error affects no other card. */
export const ActivityCenterEventCard = ({ entryPoint, ...card }: Props) => (
  <UIErrorBoundary>
    <Suspense>
      <EventCard {...card} entryData={{ entryPoint }} />
    </Suspense>
  </UIErrorBoundary>
)
