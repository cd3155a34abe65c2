import { expect, it } from 'vitest'
import { buildOnboardingEvent, OnboardingEventId } from './onboardingEvents'

it.each([
  [OnboardingEventId.ORVENDA_ID, 3, false],
  [OnboardingEventId.EMAIL_NOTIFICATIONS, 8, true],
  [OnboardingEventId.ORVENDA_GAMES, -1, false],
] as const)('%s has position %i in the funnel', (eventId, sequentialOrder, isLastSequentialEvent) => {
  expect(buildOnboardingEvent(eventId)).toEqual({
    eventId,
    sequentialOrder,
    isLastSequentialEvent,
    accepted: true,
  })
})
