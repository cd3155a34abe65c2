import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { EventRendererProvider_event$data } from '@/__generated__/EventRendererProvider_event.graphql'
import { JoinClubMutation } from '@/clubs/membership/JoinClubMutation'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import type { GraphQLError } from '@/core/graphql/graphQLErrors'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getOpenClubPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { logError } from '@/core/reporting/logError'
import { PreferencesStore } from '@/core/storage/PreferencesStore'
import { useToast } from '@/ui/toasts/ToastContext'
import { useEventRsvp } from '../attendance/useEventRsvp'
import type { EntryData, EventRenderer, EventRendererCallbacks } from './EventRendererContext'
import { JoinedClubNote } from './JoinedClubNote'

interface Options extends EventRendererCallbacks {
  event: EventRendererProvider_event$data
  isHost: boolean
  entryData: EntryData
  isWeb: boolean
  open: EventRenderer['open']
}

/** What the answer button of a meetup does. One thing at a time. */
export function useMeetupAnswers({
  event,
  isHost,
  entryData: { entryPoint },
  isWeb,
  open,
  onRouteToClub,
  onDismissEventDetails,
}: Options) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const { showErrorToast, showMessageToast } = useToast()
  const rsvp = useEventRsvp()
  const [isProcessing, setIsProcessing] = useState(false)

  const process = (act: () => Promise<void>) => async () => {
    setIsProcessing(true)
    await act().finally(() => setIsProcessing(false))
  }

  const joinEvent = async () => {
    if (!(await rsvp.joinEvent(event, entryPoint))) return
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
      // Some meetups let everybody in.
      return logError('JoinClubMutation', 'onClickJoinClubAndEvent', 'EventRendererProvider', error)
    }
    showMessageToast({
      duration: 4000,
      renderCustomContent: () => <JoinedClubNote name={name} avatarUrl={avatarUrl} isWeb={isWeb} />,
      onClick() {
        onDismissEventDetails?.()
        if (isWeb) return
        navigate(getOpenClubPath(id), { keepSearch: true })
        onRouteToClub?.()
      },
    })
  }

  const checkIn = async () => {
    const radius = event.quillmarLiveEvent?.checkInRadiusMeters
    if (!(await rsvp.canCheckInDistance(event.location ?? '', radius))) {
      if (isHost || isWeb) rsvp.showCheckInTooFarToast()
      else rsvp.showCheckInTooFarOrGetScannedToast()
      return
    }
    try {
      await rsvp.checkInEvent(event.id, entryPoint)
    } catch (error) {
      const { code } = (error as GraphQLError).extensions ?? {}
      const text =
        code === GraphQLErrorCode.MISSING_GAME_ACCOUNT
          ? 'MEETUP_CHECK_IN_MISSING_MRL_ACCOUNT_ERROR_MESSAGE'
          : 'SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'
      return showErrorToast(t(text))
    }
    open('checkedIn')
  }

  return {
    isProcessing,
    joinEvent: process(joinEvent),
    joinClubAndEvent: process(async () => {
      if (event.club) await joinClub(event.club)
      await joinEvent()
    }),
    leaveEvent: process(() => rsvp.leaveEvent(event.id, entryPoint)),
    checkIn: process(checkIn),
  }
}
