import { useEffect } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'

/** Counts the visits of a meetup's page, also if there is no such meetup. */
export function useTrackMeetupLoaded(meetupId: string): void {
  const { trackPublicClientAction } = useAnalytics()
  useEffect(() => {
    void trackPublicClientAction('PublicMeetupLoaded', { meetupId })
  }, [trackPublicClientAction, meetupId])
}
