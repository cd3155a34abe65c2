import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { buildOnboardingEvent, type OnboardingEventId } from './onboardingEvents'

/** Reports to analytics that somebody has completed a step of their first run, or declined it. */
export function useTrackOnboardingEvent() {
  const { trackClientAction } = useAnalytics()
  return (eventId: OnboardingEventId, accepted = true) =>
    void trackClientAction('OnboardingEvent', buildOnboardingEvent(eventId, accepted))
}
