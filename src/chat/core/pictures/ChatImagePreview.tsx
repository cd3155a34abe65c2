import closeIcon from 'ionicons/svg/close.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { HiddenDialogTitle } from '@/ui/dialogs/HiddenDialogTitle'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import styles from './ChatImagePreview.module.css'
import { LargePicture, type LargePictureProps } from './LargePicture'

/** A picture alone on the screen. */
export default function ChatImagePreview({
  isOpen,
  close,
  onDidDismiss,
  ...picture
}: DialogControls & LargePictureProps) {
  const { t } = useTranslation()
  return (
    <UIDialogPane
      isOpen={isOpen}
      close={close}
      onDidDismiss={onDidDismiss}
      disableDefaultHeader
      respectSafeArea
      className={styles.pane}
    >
      <HiddenDialogTitle>{t('PHOTO')}</HiddenDialogTitle>
      <LargePicture {...picture} />
      <UIIconButton
        icon={closeIcon}
        size={26}
        color="white"
        aria-label={t('CLOSE')}
        className={styles.close}
        onClick={close}
      />
    </UIDialogPane>
  )
}
