import closeIcon from 'ionicons/svg/close.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { HiddenDialogTitle } from '@/ui/dialogs/HiddenDialogTitle'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { UIClickable } from '@/ui/menus/UIClickable'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { UIIcon } from '@/ui/text/UIIcon'
import { UISpinner } from '@/ui/text/UISpinner'
import { useEventRenderer } from '../../actions/EventRendererContext'
import type { MeetupDialogProps } from '../../actions/MeetupDialogProps'
import styles from './HostScannerPane.module.css'

const EventHostCheckInQRCodeView = lazyPart(() => import('./EventHostCheckInQRCodeView'))

/** The pane with the host's scanner. Its close button shows even when the camera or the code fails to load. */
export function HostScannerPane({ isOpen, close, onDidDismiss }: MeetupDialogProps) {
  const { t } = useTranslation()
  const { event } = useEventRenderer()
  return (
    <UIDialogPane
      isOpen={isOpen}
      close={close}
      onDidDismiss={onDidDismiss}
      disableDefaultHeader
      className={styles.pane}
    >
      <HiddenDialogTitle>{t('SCAN_CODE')}</HiddenDialogTitle>
      <UISpinner size={48} color="dark" />
      <UIErrorBoundary className={styles.scanner}>
        <EventHostCheckInQRCodeView eventId={event.id} className={styles.scanner} />
      </UIErrorBoundary>
      <UIClickable color="light" className={styles.close} aria-label={t('CLOSE')} onClick={close}>
        <UIIcon icon={closeIcon} size={36} />
      </UIClickable>
    </UIDialogPane>
  )
}
