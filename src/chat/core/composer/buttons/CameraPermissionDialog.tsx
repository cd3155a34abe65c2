import { AppInterop } from '@/core/host/AppInterop'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import styles from './CameraPermissionDialog.module.css'

/** Leads players who have forbidden the camera to the settings of their game. */
export default function CameraPermissionDialog(controls: DialogControls) {
  const { t } = useTranslation()
  const openSettings = () => {
    AppInterop.openAppSettings()
    controls.close()
  }
  return (
    <UIDialog {...controls} type="floating-center">
      <div className={styles.dialog}>
        <DialogTitle variant="h3" weight="semiBold">
          {t('CAMERA_PERMISSION_SEND_PHOTO_IN_CHAT_SETTINGS_PROMPT')}
        </DialogTitle>
        <div className={styles.buttons}>
          <UIButton expand="block" onClick={openSettings}>
            {t('OPEN_NATIVE_APP_SETTINGS')}
          </UIButton>
          <UIButton expand="block" fill="outline" onClick={controls.close}>
            {t('CANCEL')}
          </UIButton>
        </div>
      </div>
    </UIDialog>
  )
}
