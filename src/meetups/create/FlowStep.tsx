import { type ReactNode, useId } from 'react'
import { DialogTitleIdContext } from '@/ui/dialogs/DialogTitle'
import styles from './FlowStep.module.css'

/** A step that scrolls by itself under its own header. Its title does not name the dialog anew. */
export function FlowStep({ children }: { children: ReactNode }) {
  return (
    <DialogTitleIdContext value={useId()}>
      <div className={styles.step}>{children}</div>
    </DialogTitleIdContext>
  )
}
