import { useEffect, useEffectEvent } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { useClock } from '@/core/time/useClock'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { useEventRenderer } from '../../actions/EventRendererContext'
import type { MeetupDialogProps } from '../../actions/MeetupDialogProps'
import { canCheckInTime } from '../../model/meetupTimes'
import { RsvpStatus } from '../../model/RsvpStatus'
import { applyLocalMeetupCheckIn } from './applyLocalMeetupCheckIn'

const EventAttendeeCheckInQRCodeView = lazyPart(
  () => import('./EventAttendeeCheckInQRCodeView'),
  UIDelayedSpinner,
)

/** Shows the guest's code, which the host scans to check them in. Closes once that has happened. */
export function AttendeeCodePane({ isOpen, close, onDidDismiss }: MeetupDialogProps) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { event, me, open } = useEventRenderer()

  // The backend sends this push with the promo code to everybody who has the meetup open, so ignore other people's.
  const topicId = isOpen ? event.topicId : null
  usePush(topicId, PushJsonAction.MEETUP_CHECK_IN, ({ eventId, userId, passcode }) => {
    if (userId === me?.id && eventId === event.id) {
      applyLocalMeetupCheckIn(environment, eventId, userId, passcode)
    }
  })

  // The push can be lost. The page around this then reloads the meetup, whose status also shows the check-in.
  const hasArrived = event.rsvpStatus === RsvpStatus.CHECKED_IN
  // The meetup may end, or the host may put it off, while people are waiting with their codes.
  const isClosed = useClock((now) => !canCheckInTime(event, now))
  const finish = useEffectEvent(() => {
    close()
    if (hasArrived) open('checkedIn')
  })
  useEffect(() => {
    if (isOpen && (hasArrived || isClosed)) finish()
  }, [isOpen, hasArrived, isClosed])

  return (
    <UIDialogPane
      isOpen={isOpen}
      close={close}
      onDidDismiss={onDidDismiss}
      headerText={t('CHECK_IN_QR_CODE')}
      scrollable
    >
      <UIErrorBoundary>
        <EventAttendeeCheckInQRCodeView eventId={event.id} />
      </UIErrorBoundary>
    </UIDialogPane>
  )
}
