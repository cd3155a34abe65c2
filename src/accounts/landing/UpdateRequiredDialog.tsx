import { AppConfig } from '@/core/config/AppConfig'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { useTranslation } from '@/core/i18n/useTranslation'
import { reloadPage } from '@/core/loading/reloadPage'
import { isAndroid } from '@/core/platform/platform'
import { useOnReturn } from '@/core/state/useOnReturn'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogCard } from '@/ui/dialogs/DialogCard'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UIText } from '@/ui/text/UIText'
import styles from './UpdateRequiredDialog.module.css'

/** Shown if the backend no longer supports this version of the app. It can't be closed, and only leads to the store. */
export function UpdateRequiredDialog({ isOpen }: { isOpen: boolean }) {
  const { t } = useTranslation()
  // The store may have had no update for them. By now, the backend may support this version again.
  useOnReturn(useIsAppActive(), () => {
    if (isOpen) reloadPage()
  })
  const storeUrl = AppConfig.get(
    isAndroid ? 'QUILLMAR_APP_ANDROID_PLAY_STORE_URL' : 'QUILLMAR_APP_IOS_APP_STORE_URL',
  )
  return (
    <UIDialog type="floating-center" isOpen={isOpen} contentClassName={styles.dialog}>
      <DialogCard
        title={<DialogTitle variant="h2">{t('UPDATE_REQUIRED')}</DialogTitle>}
        buttons={
          storeUrl && (
            <UIButton href={storeUrl} target="_blank" rel="noopener noreferrer">
              {t('UPDATE')}
            </UIButton>
          )
        }
      >
        <UIText color="dark">{t('NEW_VERSION_AVAILABLE')}</UIText>
      </DialogCard>
    </UIDialog>
  )
}
