import type { ComponentProps } from 'react'
import { UIBackdrop } from '../dialogs/UIBackdrop'
import styles from './SheetPane.module.css'
import { UIPane } from './UIPane'

interface Props extends Omit<ComponentProps<typeof UIPane>, 'className' | 'respectSafeArea'> {
  close: () => void
}

/**
 * Fills a `UIDialogPane` that has no background, except for a strip at the top, through which the page can be seen. A
 * tap there closes the dialog.
 */
export const SheetPane = ({ close, ...pane }: Props) => (
  <div className={styles.layer}>
    <UIBackdrop isOpen isInvisible onClick={close} />
    <UIPane {...pane} className={styles.sheet} respectSafeArea={false} />
  </div>
)
