import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { usePushHandler } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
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
  usePushHandler(isOpen ? event.topicId : null, 'QUILLMAR_JSON', ({ action, actionData }) => {
    const isMine = me && actionData?.userId === me.id && actionData.eventId === event.id
    if (action !== PushJsonAction.MEETUP_CHECK_IN || !isMine) return
    close()
    open('checkedIn')
    applyLocalMeetupCheckIn(environment, event.id, me.id, actionData.passcode)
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
