import type { NavigationApp } from '@/core/device/Navigation'
import type { SelectNavigationAppDrawerProps } from '@/core/device/NavigationProvider'
import { useTranslation } from '@/core/i18n/useTranslation'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { PictureRow } from '@/ui/lists/PictureRow'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import styles from './SelectNavigationAppDrawer.module.css'

/** Asks which of the phone's navigation apps should show the way. */
export default function SelectNavigationAppDrawer({
  isOpen,
  apps,
  onSelect,
  close,
}: SelectNavigationAppDrawerProps) {
  const { t } = useTranslation()
  const reportFailure = useReportFailure('SelectNavigationAppDrawer')
  const choose = (app: NavigationApp) =>
    onSelect(app).catch((error) => reportFailure('navigate', 'choose', error))
  return (
    <UIDialog type="drawer" isOpen={isOpen} close={close}>
      <div className={styles.title}>
        <DialogTitle variant="h2" weight="extraBold">
          {t('OPEN_WITH')}
        </DialogTitle>
      </div>
      {apps.map((app) => (
        <PictureRow key={app.id} name={app.name} onClick={() => choose(app)} />
      ))}
    </UIDialog>
  )
}
