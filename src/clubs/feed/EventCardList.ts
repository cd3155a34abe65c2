import { lazyPart } from '@/core/loading/lazyPart'

/** The card of a meetup, which opens its details. */
export const EventCardList = lazyPart(() => import('@/meetups/card/EventCardList'))
