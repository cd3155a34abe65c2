import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import styles from './RouteTextDialog.module.css'

interface Props extends DialogControls {
  closeButtonTestId?: string
  /** A `DialogTitle` and what stands below it. An `hr` parts its sections. */
  children: ReactNode
}

/** Something to read about routes. */
export function RouteTextDialog({ closeButtonTestId, children, ...controls }: Props) {
  const { t } = useTranslation()
  return (
    <UIDialog type="floating-center" {...controls}>
      <div className={styles.card}>
        {children}
        <UIButton
          expand="block"
          className={styles.close}
          dataTestId={closeButtonTestId}
          onClick={controls.close}
        >
          {t('CLOSE')}
        </UIButton>
      </div>
    </UIDialog>
  )
}
