import { DialogTitle } from '../dialogs/DialogTitle'
import { UIDialog, type UIDialogProps } from '../dialogs/UIDialog'
import styles from './ActionSheet.module.css'

interface Props extends Omit<UIDialogProps, 'type'> {
  /** What the choice is about. */
  title: string
}

/** A drawer with a few things to do or to choose from: each an `ActionSheetItem` or a `DrawerRow`. */
export const ActionSheet = ({ title, children, ...dialog }: Props) => (
  <UIDialog {...dialog} type="drawer">
    <div className={styles.sheet}>
      <DialogTitle>{title}</DialogTitle>
      <div className={styles.items}>{children}</div>
    </div>
  </UIDialog>
)
