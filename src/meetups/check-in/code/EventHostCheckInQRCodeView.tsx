import { useTranslation } from '@/core/i18n/useTranslation'
import { useToast } from '@/ui/toasts/ToastContext'
import { QRCodeScannerView } from './QRCodeScannerView'
import { useCheckInByCode } from './useCheckInByCode'

/** The host's scanner, which checks in guests by their QR codes. */
export default function EventHostCheckInQRCodeView(props: { eventId: string; className?: string }) {
  const { t } = useTranslation()
  const { showFeedbackToast } = useToast()
  const checkIn = useCheckInByCode(props.eventId)
  return (
    <QRCodeScannerView
      className={props.className}
      onScanResult={checkIn}
      onLoad={() => showFeedbackToast(t('SCAN_ATTENDEES_QR_CODE_CONFIRM_CHECK_IN'), 'none', false, true)}
    />
  )
}
