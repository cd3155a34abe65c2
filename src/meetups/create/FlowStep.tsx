import { type ReactNode, useContext, useId } from 'react'
import { DialogTitleIdContext } from '@/ui/dialogs/DialogTitle'
import styles from './FlowStep.module.css'

interface Props {
  /** The dialog has the name of this step, also while others show. */
  namesDialog?: boolean
  children: ReactNode
}

/** A step that scrolls by itself under its own header. */
export function FlowStep({ namesDialog = false, children }: Props) {
  const dialogTitleId = useContext(DialogTitleIdContext)
  const ownId = useId()
  return (
    <DialogTitleIdContext value={namesDialog ? dialogTitleId : ownId}>
      <div className={styles.step}>{children}</div>
    </DialogTitleIdContext>
  )
}
