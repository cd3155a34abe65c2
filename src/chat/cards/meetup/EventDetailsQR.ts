import { lazyPart } from '@/core/loading/lazyPart'

/** The page of a meetup, for links that open it over the chat. */
export const EventDetailsQR = lazyPart(() => import('@/meetups/details/EventDetailsQR'))
