import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { classNames } from '@/ui/classNames'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import styles from './FilterMenuModal.module.css'
import { MapFilterCloseIcon } from './MapFilterCloseIcon'

export interface FilterMenuModalProps extends DialogControls {
  /** Where the page is shown: the dialog has a look for phones and one for wider screens. */
  variant: 'mobileWeb' | 'desktopWeb'
  headerText: string
  resetButton: ReactNode
  children: ReactNode
}

/** The dialog for a filter's menu on the discovery site. It also gives the choices their look there. */
export function FilterMenuModal({
  variant,
  headerText,
  resetButton,
  children,
  ...controls
}: FilterMenuModalProps) {
  const { t } = useTranslation()
  return (
    <UIDialog
      {...controls}
      type="floating-center"
      contentClassName={classNames(styles.modal, styles[variant])}
    >
      <header className={styles.header}>
        {resetButton}
        <DialogTitle variant="subtitle" weight="semiBold" color="slate-900">
          {headerText}
        </DialogTitle>
        <button type="button" aria-label={t('CLOSE')} className={styles.close} onClick={controls.close}>
          <MapFilterCloseIcon />
        </button>
      </header>
      {children}
    </UIDialog>
  )
}
