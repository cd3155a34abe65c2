import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { useEventRenderer } from '../../actions/EventRendererContext'
import type { MeetupDialogProps } from '../../actions/MeetupDialogProps'
import { applyLocalMeetupCheckIn } from './applyLocalMeetupCheckIn'

const EventAttendeeCheckInQRCodeView = lazyPart(
  () => import('./EventAttendeeCheckInQRCodeView'),
  UIDelayedSpinner,
)

/** Shows the code with which the host checks the person in, until that has happened. */
export function AttendeeCodePane({ isOpen, close, onDidDismiss }: MeetupDialogProps) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { event, me, open } = useEventRenderer()

  // Everybody who looks at the meetup is sent the promo codes of all. Only the person's own is ever read.
  const topicId = isOpen ? event.topicId : null
  usePush(topicId, PushJsonAction.MEETUP_CHECK_IN, ({ eventId, userId, passcode }) => {
    if (userId !== me?.id || eventId !== event.id) return
    close()
    open('checkedIn')
    applyLocalMeetupCheckIn(environment, eventId, userId, passcode)
  })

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
