import { lazyPart } from '@/core/loading/lazyPart'

export const EventCard = lazyPart(() => import('@/meetups/card/EventCard'))

/** What stands in it has its cards at once: their code comes first. */
export const EventDetailsProvider = lazyPart(async () => {
  const [provider] = await Promise.all([import('@/meetups/card/EventDetailsProvider'), EventCard.loadAhead()])
  return provider
})
