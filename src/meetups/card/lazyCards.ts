import { lazyPart } from '@/core/loading/lazyPart'

// Other features import the cards from here, so that their code loads only when there are meetups to show.

export const EventCard = lazyPart(() => import('./EventCard'))
export const MeetupAnnouncement = lazyPart(() => import('./MeetupAnnouncement'))

/** Also loads the code of the cards, so that they are drawn together with the list around them. */
export const EventDetailsProvider = lazyPart(async () => {
  const [provider] = await Promise.all([import('./EventDetailsProvider'), EventCard.preload()])
  return provider
})

/** For lists that show who created each meetup: loads the code at the same time as the data. */
export const loadAnnouncedMeetups = () =>
  Promise.all([EventDetailsProvider.preload(), MeetupAnnouncement.preload()]).catch(() => {})
