import { AppInterop } from '@/core/host/AppInterop'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogCard } from '@/ui/dialogs/DialogCard'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import styles from './CameraPermissionDialog.module.css'

/** Takes players who have denied access to the camera to the settings of their game. */
export default function CameraPermissionDialog(controls: DialogControls) {
  const { t } = useTranslation()
  const openSettings = () => {
    AppInterop.openAppSettings()
    controls.close()
  }
  return (
    <UIDialog {...controls} type="floating-center" contentClassName={styles.dialog}>
      <DialogCard
        title={
          <DialogTitle weight="semiBold">
            {t('CAMERA_PERMISSION_SEND_PHOTO_IN_CHAT_SETTINGS_PROMPT')}
          </DialogTitle>
        }
        buttons={
          <>
            <UIButton onClick={openSettings}>{t('OPEN_NATIVE_APP_SETTINGS')}</UIButton>
            <UIButton fill="outline" onClick={controls.close}>
              {t('CANCEL')}
            </UIButton>
          </>
        }
      />
    </UIDialog>
  )
}
