import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { EventRendererProvider_event$data } from '@/__generated__/EventRendererProvider_event.graphql'
import { JoinClubMutation } from '@/clubs/membership/JoinClubMutation'
import { useUtmSource } from '@/core/analytics/UtmSourceContext'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { getErrorCode } from '@/core/graphql/getErrorCode'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
import { useTranslation } from '@/core/i18n/useTranslation'
import { loadWithRetry } from '@/core/loading/loadWithRetry'
import { useClubsPageBaseRoute } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { getClubPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate, useReadLocation } from '@/core/navigation/useNavigate'
import { logError } from '@/core/reporting/logError'
import { PreferencesStore } from '@/core/storage/PreferencesStore'
import { useBackgroundLocation } from '@/location/background/BackgroundLocationContext'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { useApproximatePositionHelp } from '@/location/position/useApproximatePositionHelp'
import { useMissingPositionHelp } from '@/location/position/useMissingPositionHelp'
import { useToast } from '@/ui/toasts/ToastContext'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { CheckInEventMutation } from '../attendance/CheckInEventMutation'
import { canCheckInDistance, getCheckInDistanceKm } from '../attendance/checkInDistance'
import { JoinEventMutation } from '../attendance/JoinEventMutation'
import { LeaveEventMutation } from '../attendance/LeaveEventMutation'
import { isAttending, RsvpStatus } from '../model/RsvpStatus'
import type { EntryData, EventRenderer, EventRendererCallbacks } from './EventRendererContext'
import { JoinedClubNote } from './JoinedClubNote'

interface Options extends EventRendererCallbacks {
  event: EventRendererProvider_event$data
  isHost: boolean
  entryData: EntryData
  isWeb: boolean
  open: EventRenderer['open']
  /** Loads the code of the dialogs that `open` shows. */
  loadDialogs: () => Promise<unknown>
}

/** The requests that the answer button of a meetup sends, with `isProcessing` while one is running. */
export function useEventRsvp({
  event,
  isHost,
  entryData: { entryPoint },
  isWeb,
  open,
  loadDialogs,
  onRouteToClub,
  onDismissEventDetails,
}: Options) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const readLocation = useReadLocation()
  const baseRoute = useClubsPageBaseRoute()
  const { showErrorToast, showFeedbackToast, showMessageToast } = useToast()
  const reportFailure = useReportFailure('useEventRsvp')
  const { getEntryPointParam, getUtmParams } = useUtmSource()
  const { createMeetupCheckInGeofence, removeMeetupCheckInGeofence } = useBackgroundLocation()
  const location = useCurrentLocation()
  const showPositionHelp = useMissingPositionHelp()
  const showApproximateHelp = useApproximatePositionHelp()
  const [isProcessing, setIsProcessing] = useState(false)
  const eventId = event.id

  const process =
    <Result,>(act: () => Promise<Result>) =>
    async () => {
      setIsProcessing(true)
      return act().finally(() => setIsProcessing(false))
    }

  /** For analytics, the entry point in a link that the person has followed takes precedence over that of the screen. */
  const createInput = () => {
    const utmParams = getUtmParams()
    return { eventId, entryPoint: getEntryPointParam() || entryPoint, ...(utmParams && { utmParams }) }
  }

  const settle = (request: Promise<unknown>, isAnswer: (status: string | null | undefined) => boolean) =>
    verifyOnFailure(environment, request, async () => {
      const { hasAnswered } = await loadWithRetry(() => import('../attendance/hasAnswered'))
      return hasAnswered(environment, eventId, isAnswer)
    })

  const joinEvent = async (isInClub = true) => {
    const { pathname } = readLocation()
    try {
      await settle(JoinEventMutation.commit(environment, createInput()), isAttending)
    } catch (error) {
      return reportFailure('JoinEventMutation.commit', 'joinEvent', error, t('UNABLE_TO_JOIN_MEETUP'))
    }
    if (!isInClub) showErrorToast(t('UNABLE_TO_JOIN_GROUP'))
    // The person has joined even if the phone can't set its reminder.
    createMeetupCheckInGeofence(event).catch((error) =>
      logError('createMeetupCheckInGeofence', 'joinEvent', 'useEventRsvp', error),
    )
    // The button stays busy until the question can be shown, as a second tap would already change the answer.
    await loadDialogs().catch(() => {})
    // By now, the person may be writing a message elsewhere. Moving the map changes only the query.
    if (readLocation().pathname !== pathname) return
    if (PreferencesStore.isPreferenceEnabled('dontShowRSVPInviteDialog')) {
      open('webStore', 'JoinMeetupWithoutShare')
    } else {
      open('invite')
    }
  }

  const joinClub = async ({ id, name, avatarUrl }: NonNullable<typeof event.club>) => {
    try {
      await JoinClubMutation.commit(environment, { clubId: id })
    } catch (error) {
      logError('JoinClubMutation', 'onClickJoinClubAndEvent', 'EventRendererProvider', error)
      return false
    }
    showMessageToast({
      duration: 4000,
      renderCustomContent: () => <JoinedClubNote name={name} avatarUrl={avatarUrl} isWeb={isWeb} />,
      onClick() {
        onDismissEventDetails?.()
        if (isWeb) return
        navigate(getClubPath(id, baseRoute), { keepSearch: true })
        onRouteToClub?.()
      },
    })
    return true
  }

  const leaveEvent = async () => {
    try {
      const request = LeaveEventMutation.commit(environment, { eventId, entryPoint })
      await settle(request, (status) => !isAttending(status))
    } catch (error) {
      return reportFailure('LeaveEventMutation.commit', 'leaveEvent', error, t('UNABLE_TO_LEAVE_MEETUP'))
    }
    removeMeetupCheckInGeofence(eventId).catch((error) =>
      logError('removeMeetupCheckInGeofence', 'leaveEvent', 'useEventRsvp', error),
    )
  }

  const checkIn = async () => {
    const radius = event.quillmarLiveEvent?.checkInRadiusMeters
    const distance = await canCheckInDistance(location, event.location ?? '', radius)
    if (distance !== 'near') {
      // Guests have another way: the host can scan their code.
      const canBeScanned = !isHost && !isWeb
      if (distance === 'unknown') await showPositionHelp()
      else if (distance === 'unclear') {
        showApproximateHelp(
          canBeScanned
            ? 'TURN_ON_PRECISE_LOCATION_OR_GET_SCANNED_CHECK_IN'
            : 'TURN_ON_PRECISE_LOCATION_CHECK_IN',
        )
      } else {
        const text = canBeScanned
          ? 'TOO_FAR_WALK_CLOSER_OR_GET_SCANNED_CHECK_IN'
          : 'TOO_FAR_WALK_CLOSER_CHECK_IN'
        showFeedbackToast(t(text, { distance: getCheckInDistanceKm(radius) }), 'walking')
      }
      return false
    }
    try {
      const request = CheckInEventMutation.commit(environment, createInput())
      await settle(request, (status) => status === RsvpStatus.CHECKED_IN)
    } catch (error) {
      logError('CheckInEventMutation.commit', 'onClickCheckIn', 'EventRendererProvider', error)
      const text =
        getErrorCode(error) === GraphQLErrorCode.MISSING_GAME_ACCOUNT
          ? 'MEETUP_CHECK_IN_MISSING_MRL_ACCOUNT_ERROR_MESSAGE'
          : 'SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'
      showErrorToast(t(text))
      return false
    }
    open('checkedIn')
    return true
  }

  return {
    isProcessing,
    joinEvent: process(() => joinEvent()),
    joinClubAndEvent: process(async () => {
      // Some meetups are open to people outside the group. If both fail, people are only told about the meetup.
      await joinEvent(!event.club || (await joinClub(event.club)))
    }),
    leaveEvent: process(leaveEvent),
    checkIn: process(checkIn),
  }
}
