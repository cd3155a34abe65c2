import { useMemo } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useUtmSource } from '@/core/analytics/UtmSourceContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { type MeetupToRemindOf, useBackgroundLocation } from '@/location/background/BackgroundLocationContext'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { useToast } from '@/ui/toasts/ToastContext'
import { CheckInEventMutation } from './CheckInEventMutation'
import { canCheckInDistance, DEFAULT_CHECK_IN_DISTANCE_KM } from './checkInDistance'
import { JoinEventMutation } from './JoinEventMutation'
import { LeaveEventMutation } from './LeaveEventMutation'

export interface EventRsvpActions {
  /** Says why when it fails. Resolves with whether the person is going now. */
  joinEvent(event: MeetupToRemindOf, entryPoint?: string): Promise<boolean>
  /** A failure is silent: the person still sees that they are going. */
  leaveEvent(eventId: string, entryPoint?: string): Promise<void>
  /** Rejects with the backend's error. */
  checkInEvent(eventId: string, entryPoint?: string): Promise<void>
  canCheckInDistance(meetupLocation: string, radiusMeters?: number | null): Promise<boolean>
  showCheckInTooFarToast(): void
  /** For guests, whom the host can check in, too. */
  showCheckInTooFarOrGetScannedToast(): void
}

/** What people do about a meetup that they want to go to. The reminder of the phone is worth no failure. */
export function useEventRsvp(): EventRsvpActions {
  const environment = useRelayEnvironment()
  const { t } = useTranslation()
  const { showErrorToast, showFeedbackToast } = useToast()
  const { getEntryPointParam, getUtmParams } = useUtmSource()
  const { createMeetupCheckInGeofence, removeMeetupCheckInGeofence } = useBackgroundLocation()
  const location = useCurrentLocation()

  return useMemo(() => {
    /** A link that has brought the person here counts more than the screen. */
    const createInput = (eventId: string, entryPoint = '') => {
      const utmParams = getUtmParams()
      return { eventId, entryPoint: getEntryPointParam() || entryPoint, ...(utmParams && { utmParams }) }
    }
    const distance = DEFAULT_CHECK_IN_DISTANCE_KM
    return {
      async joinEvent(event, entryPoint) {
        try {
          await JoinEventMutation.commit(environment, createInput(event.id, entryPoint))
        } catch (error) {
          showErrorToast(t('UNABLE_TO_JOIN_MEETUP'))
          logError('JoinEventMutation.commit', 'joinEvent', 'useEventRsvp', error)
          return false
        }
        createMeetupCheckInGeofence(event).catch((error) =>
          logError('createMeetupCheckInGeofence', 'joinEvent', 'useEventRsvp', error),
        )
        return true
      },
      async leaveEvent(eventId, entryPoint = '') {
        try {
          await LeaveEventMutation.commit(environment, { eventId, entryPoint })
          await removeMeetupCheckInGeofence(eventId)
        } catch (error) {
          logError('LeaveEventMutation.commit', 'leaveEvent', 'useEventRsvp', error)
        }
      },
      async checkInEvent(eventId, entryPoint) {
        try {
          await CheckInEventMutation.commit(environment, createInput(eventId, entryPoint))
        } catch (error) {
          logError('CheckInEventMutation.commit', 'onClickCheckIn', 'EventRendererProvider', error)
          throw error
        }
      },
      canCheckInDistance: (meetupLocation, radiusMeters) =>
        canCheckInDistance(location, meetupLocation, radiusMeters),
      showCheckInTooFarToast: () =>
        showFeedbackToast(t('TOO_FAR_WALK_CLOSER_CHECK_IN', { distance }), 'walking'),
      showCheckInTooFarOrGetScannedToast: () =>
        showFeedbackToast(t('TOO_FAR_WALK_CLOSER_OR_GET_SCANNED_CHECK_IN', { distance }), 'walking'),
    }
  }, [
    environment,
    t,
    showErrorToast,
    showFeedbackToast,
    getEntryPointParam,
    getUtmParams,
    createMeetupCheckInGeofence,
    removeMeetupCheckInGeofence,
    location,
  ])
}
