import type { PropsWithChildren } from 'react'
import { DialogTitle } from './DialogTitle'
import styles from './HiddenDialogTitle.module.css'

/** For a dialog that shows without a heading what it is: only screen readers say this one. */
export const HiddenDialogTitle = ({ children }: PropsWithChildren) => (
  <div className={styles.title}>
    <DialogTitle>{children}</DialogTitle>
  </div>
)
