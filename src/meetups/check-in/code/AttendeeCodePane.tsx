import { useTranslation } from 'react-i18next'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'

const EventAttendeeCheckInQRCodeView = lazyPart(
  () => import('./EventAttendeeCheckInQRCodeView'),
  UIDelayedSpinner,
)

interface Props {
  eventId: string
  isOpen: boolean
  close: () => void
}

/** Shows the code with which the host checks the person in. */
export function AttendeeCodePane({ eventId, ...pane }: Props) {
  const { t } = useTranslation()
  return (
    <UIDialogPane {...pane} headerText={t('CHECK_IN_QR_CODE')} scrollable>
      <UIErrorBoundary>
        <EventAttendeeCheckInQRCodeView eventId={eventId} />
      </UIErrorBoundary>
    </UIDialogPane>
  )
}
