/** The steps of a first run, for analytics. */
export const OnboardingEventId = {
  WELCOME: 'welcome',
  MAP_DISCOVERY: 'map-discovery',
  FRIEND_LOCATION: 'friend-location',
  ORVENDA_ID: 'orvenda-id',
  LOCATION: 'location',
  OFFICIAL_CLUB: 'official-club',
  PUSH_NOTIFICATIONS: 'push-notifications',
  USER_REFERRAL: 'user-referral',
  EMAIL_NOTIFICATIONS: 'email-notifications',
  ORVENDA_GAMES: 'orvenda-games',
  ORVENDA_FRIENDS: 'orvenda-friends',
} as const

export type OnboardingEventId = (typeof OnboardingEventId)[keyof typeof OnboardingEventId]

/** The steps that analytics shows as a funnel, in this order. The order of all other steps is -1. */
const SEQUENTIAL_EVENTS: readonly OnboardingEventId[] = [
  OnboardingEventId.WELCOME,
  OnboardingEventId.MAP_DISCOVERY,
  OnboardingEventId.FRIEND_LOCATION,
  OnboardingEventId.ORVENDA_ID,
  OnboardingEventId.LOCATION,
  OnboardingEventId.OFFICIAL_CLUB,
  OnboardingEventId.PUSH_NOTIFICATIONS,
  OnboardingEventId.USER_REFERRAL,
  OnboardingEventId.EMAIL_NOTIFICATIONS,
]

/** The payload of the client action "OnboardingEvent": somebody has completed a step, or declined it. */
export function buildOnboardingEvent(eventId: OnboardingEventId, accepted = true) {
  const sequentialOrder = SEQUENTIAL_EVENTS.indexOf(eventId)
  return {
    eventId,
    sequentialOrder,
    isLastSequentialEvent: sequentialOrder === SEQUENTIAL_EVENTS.length - 1,
    accepted,
  }
}
