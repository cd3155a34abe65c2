import { type ReactNode, useContext } from 'react'
import { DialogTitleIdContext } from '@/ui/dialogs/DialogTitle'
import styles from './DeleteAccountStep.module.css'

interface Props {
  /** The title of this step is the name of the whole pane. */
  isInFront: boolean
  children: ReactNode
}

/** A page of the flow: what it says in the middle, and its buttons at the bottom. */
export function DeleteAccountStep({ isInFront, children }: Props) {
  const titleId = useContext(DialogTitleIdContext)
  return (
    <DialogTitleIdContext value={isInFront ? titleId : undefined}>
      <div className={styles.step}>{children}</div>
    </DialogTitleIdContext>
  )
}
