import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogCard } from '@/ui/dialogs/DialogCard'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import styles from './RouteTextDialog.module.css'

interface Props extends DialogControls {
  closeButtonTestId?: string
  title: ReactNode
  /** Its sections are separated by an `hr`. */
  children: ReactNode
}

/** A dialog with something to read about routes. */
export function RouteTextDialog({ closeButtonTestId, title, children, ...controls }: Props) {
  const { t } = useTranslation()
  return (
    <UIDialog type="floating-center" {...controls}>
      <DialogCard
        title={title}
        buttons={
          <UIButton dataTestId={closeButtonTestId} onClick={controls.close}>
            {t('CLOSE')}
          </UIButton>
        }
      >
        <div className={styles.text}>{children}</div>
      </DialogCard>
    </UIDialog>
  )
}
