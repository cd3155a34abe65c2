import { graphql, useRelayEnvironment } from 'react-relay'
import type { EventLocationSharePane_locationSharingSession$key } from '@/__generated__/EventLocationSharePane_locationSharingSession.graphql'
import type { EventLocationSharePane_me$key } from '@/__generated__/EventLocationSharePane_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { useClock } from '@/core/time/useClock'
import { getSharingTitle } from '@/location/sharing/getSharingTitle'
import { StopLocationSharingSessionMutation } from '@/location/sharing/own-shares/StopLocationSharingSessionMutation'
import { startShare } from '@/location/sharing/own-shares/startShare'
import { describeOwnShare } from '@/location/sharing/panel/describeOwnShare'
import { useRunningShares } from '@/location/sharing/useRunningShares'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { MapPane } from '@/ui/pages/MapPane'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { useEventRenderer } from '../actions/EventRendererContext'
import type { MeetupDialogProps } from '../actions/MeetupDialogProps'
import { isMeetupOver } from '../model/meetupTimes'
import { CreateEventLocationSharingSessionMutation } from './CreateEventLocationSharingSessionMutation'

const LiveLocationSharePanel = lazyPart(
  () => import('@/location/sharing/panel/LiveLocationSharePanel'),
  UIDelayedSpinner,
)

/** The pane in which the host starts and stops sharing their live location with the guests. */
export function EventLocationSharePane(dialog: MeetupDialogProps) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const reportFailure = useReportFailure('EventLocationSharePane')
  const { event, entryData, ...renderer } = useEventRenderer()
  const session = useFragmentData<EventLocationSharePane_locationSharingSession$key>(
    graphql`
      fragment EventLocationSharePane_locationSharingSession on LocationSharingSession {
        id
        expiresAt
        isStopped
      }
    `,
    event.hostLocationSharingSession ?? null,
  )
  const me = useFragmentData<EventLocationSharePane_me$key>(
    graphql`
      fragment EventLocationSharePane_me on User {
        id
        displayName
        avatarUrl
        location
      }
    `,
    renderer.me,
  )
  const [share] = useRunningShares([session])
  // If the phone that shares has been switched off, it can't end the share with the meetup.
  const isOver = useClock((now) => isMeetupOver(event, now))
  if (!me) return null

  /** Throws the error again, or the panel would take the failure for a success. */
  const fail = (method: string, error: unknown): never => {
    reportFailure(method, method, error, t('SORRY_SOMETHING_WENT_WRONG'))
    throw error
  }
  const shareLocation = (latitude: number, longitude: number) => {
    const create = async () => {
      const payload = await CreateEventLocationSharingSessionMutation.commit(environment, {
        eventId: event.id,
        location: `[${longitude}, ${latitude}]`,
        entryPoint: entryData.entryPoint,
      })
      return payload?.event?.hostLocationSharingSession?.id
    }
    return startShare(environment, { userId: me.id, eventId: event.id }, create).catch((error) =>
      fail('shareLocation', error),
    )
  }
  const stopSharingLocation = async (sessionId: string) => {
    if (!sessionId) return
    await StopLocationSharingSessionMutation.commit(environment, {
      sessionId,
      requestEventOnResponse: true,
    }).catch((error) => fail('stopSharingLocation', error))
  }

  return (
    <MapPane {...dialog}>
      <LiveLocationSharePanel
        {...describeOwnShare(me, share)}
        meetupEndsAt={isOver ? null : event.eventEndTime}
        shareLocation={shareLocation}
        stopSharingLocation={stopSharingLocation}
        onClose={dialog.close}
        getSharingTitleText={(isSharing) => getSharingTitle(t, isSharing)}
      />
    </MapPane>
  )
}
