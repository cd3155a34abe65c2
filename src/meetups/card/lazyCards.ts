import { lazyPart } from '@/core/loading/lazyPart'

// For other features, which load the cards of meetups when they have some to show.

export const EventCard = lazyPart(() => import('./EventCard'))
export const MeetupAnnouncement = lazyPart(() => import('./MeetupAnnouncement'))

/** What stands in it has its cards at once: their code comes first. */
export const EventDetailsProvider = lazyPart(async () => {
  const [provider] = await Promise.all([import('./EventDetailsProvider'), EventCard.loadAhead()])
  return provider
})

/** For lists that also say who has made each meetup: their code comes beside the data, not after it. */
export const loadAnnouncedMeetups = () =>
  Promise.all([EventDetailsProvider.loadAhead(), MeetupAnnouncement.loadAhead()]).catch(() => {})
