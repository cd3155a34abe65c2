import type { SelectNavigationAppDrawerProps } from '@/core/device/NavigationProvider'
import { useTranslation } from '@/core/i18n/useTranslation'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { PictureRow } from '@/ui/lists/PictureRow'
import styles from './SelectNavigationAppDrawer.module.css'

/** Asks which of the phone's navigation apps is to show the way. */
export function SelectNavigationAppDrawer({ isOpen, apps, onSelect, close }: SelectNavigationAppDrawerProps) {
  const { t } = useTranslation()
  return (
    <UIErrorBoundary>
      <UIDialog type="drawer" isOpen={isOpen} close={close}>
        <div className={styles.title}>
          <DialogTitle>{t('OPEN_WITH')}</DialogTitle>
        </div>
        {apps.map((app) => (
          <PictureRow key={app.id} name={app.name} onClick={() => onSelect(app)} />
        ))}
      </UIDialog>
    </UIErrorBoundary>
  )
}
