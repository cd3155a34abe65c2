import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { useNetworkRecoveries } from '@/core/http/useNetworkRecoveries'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { useRouter } from '@/core/navigation/useRouter'
import { logError } from '@/core/reporting/logError'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { canCheckInDistance } from '@/meetups/attendance/checkInDistance'
import { useOpenEventDetails } from '@/meetups/card/EventDetailsContext'
import { canCheckInTime } from '@/meetups/model/meetupTimes'
import { RsvpStatus } from '@/meetups/model/RsvpStatus'
import { useDialog } from '@/ui/dialogs/useDialog'
import { layerStack } from '@/ui/layers/layerStack'
import { useToast } from '@/ui/toasts/ToastContext'
import { FEED_ENTRY_DATA } from '../FEED_ENTRY_DATA'
import { fetchLinkedMeetup, type LinkedMeetupData, LinkedMeetupDialog } from './LinkedMeetupDialog'
import { type MeetupLink, readMeetupLink } from './readMeetupLink'
import { useClearMeetupLink } from './useClearMeetupLink'

/**
 * Opens the meetup that the page's address names: its card, its details, or the question whether to check in. The link
 * stays in the address until that is closed. Questions about the group itself come first. People who go elsewhere
 * before the meetup has loaded are left alone.
 */
export function LinkedMeetup({ clubId }: { clubId: string }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { location, params } = useRouter()
  const { isInteractive } = useQuillmarPage()
  const isCovered = useSyncExternalStore(layerStack.subscribe, layerStack.coversPage)
  const networkRecoveries = useNetworkRecoveries()
  const position = useCurrentLocation()
  const openEventDetails = useOpenEventDetails()
  const { showErrorToast } = useToast()
  const clearLink = useClearMeetupLink()
  const { open, dialog } = useDialog((request: { eventId: string; asksToCheckIn: boolean }, controls) => (
    <LinkedMeetupDialog
      {...request}
      {...controls}
      clubId={clubId}
      close={() => {
        controls.close()
        clearLink()
      }}
    />
  ))

  const canCheckIn = async (meetup: LinkedMeetupData) =>
    meetup.rsvpStatus !== RsvpStatus.CHECKED_IN &&
    canCheckInTime(meetup) &&
    (await canCheckInDistance(
      position,
      meetup.location ?? '',
      meetup.quillmarLiveEvent?.checkInRadiusMeters,
    )) === 'near'

  /** Returns null if there is nothing to open. */
  const prepare = async ({ eventId, target }: MeetupLink, signal: AbortSignal) => {
    const event = await fetchLinkedMeetup(environment, eventId, signal)
    if (event?.club?.id !== clubId) return null
    return target === 'checkIn' && !(await canCheckIn(event)) ? 'details' : target
  }

  const opened = useRef('')
  /**
   * The link whose failure the person has been told about. The app's own retries fail silently, for as long as it
   * takes.
   */
  const told = useRef('')
  const follow = useEffectEvent(async (link: MeetupLink, signal: AbortSignal) => {
    const { eventId } = link
    let target: MeetupLink['target'] | null = null
    try {
      target = await prepare(link, signal)
    } catch (failure) {
      if (signal.aborted) return
      // The link waits for the backend.
      if (getFailureKind(failure) === 'outOfReach') {
        if (!navigator.onLine || told.current === location.key) return
        told.current = location.key
        showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
        return
      }
      logError('GET_DEEPLINKED_EVENT_QUERY', 'getDeeplinkedEvent', 'LinkedMeetup', failure)
      showErrorToast(t('NO_MEETUP_FOUND'))
    }
    if (signal.aborted) return
    opened.current = location.key
    if (!target) clearLink()
    else if (target === 'details') openEventDetails({ eventId, clubId, entryData: FEED_ENTRY_DATA })
    else open({ eventId, asksToCheckIn: target === 'checkIn' })
  })

  const isHere = isInteractive && !isCovered && params.clubId === clubId
  // biome-ignore lint/correctness/useExhaustiveDependencies: after a failure, it tries again when the network is back
  useEffect(() => {
    const link = readMeetupLink(location.search)
    if (!link || !isHere || opened.current === location.key) return
    const controller = new AbortController()
    void follow(link, controller.signal)
    return () => controller.abort()
  }, [location, isHere, networkRecoveries])
  return dialog
}
