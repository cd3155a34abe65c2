import type { ReactNode } from 'react'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import styles from './ContentViolationFrame.module.css'

interface Props {
  isOpen: boolean
  close: () => void
  onDidDismiss?: () => void
  children: ReactNode
}

/** Nobody loses sight of it by a tap beside it, nor when the app goes elsewhere by itself. */
export const ContentViolationFrame = (props: Props) => (
  <UIDialog
    {...props}
    type="floating-center"
    backdropDismiss={false}
    disableGlobalDismiss
    contentClassName={styles.content}
  />
)
