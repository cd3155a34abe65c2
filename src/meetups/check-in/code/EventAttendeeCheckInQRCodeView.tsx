import { useTranslation } from '@/core/i18n/useTranslation'
import { RefreshAt } from '@/core/time/RefreshAt'
import { QRCodeImage } from '@/ui/images/QRCodeImage'
import { UISpacer } from '@/ui/text/UISpacer'
import { UISpinner } from '@/ui/text/UISpinner'
import { UIText } from '@/ui/text/UIText'
import styles from './EventAttendeeCheckInQRCodeView.module.css'

import { useCheckInCode } from './useCheckInCode'

/** The QR code that a guest shows to the host. */
export default function EventAttendeeCheckInQRCodeView({ eventId }: { eventId: string }) {
  const { t } = useTranslation()
  const { id, refreshAt, refresh } = useCheckInCode(eventId)
  return (
    <div className={styles.view}>
      <RefreshAt refreshAt={refreshAt} onFinished={refresh} />
      <UIText variant="h3" weight="bold" color="dark">
        {t('TIME_TO_CHECK_IN')}
      </UIText>
      <UISpacer h={8} />
      <UIText color="dark">{t('PLEASE_SHOW_QR_CODE_TO_HOST_TO_SCAN')}</UIText>
      <UISpacer h={32} />
      <div className={styles.place} aria-busy={!id}>
        {id ? (
          <QRCodeImage
            text={id}
            alt={t('CHECK_IN_QR_CODE')}
            errorCorrectionLevel="L"
            scale={16}
            className={styles.code}
          />
        ) : (
          <UISpinner color="dark" />
        )}
      </div>
    </div>
  )
}
