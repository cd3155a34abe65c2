import type { ReactNode } from 'react'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import styles from './ContentViolationFrame.module.css'

interface Props {
  isOpen: boolean
  close: () => void
  onDidDismiss?: () => void
  children: ReactNode
}

/** A dialog that stays open when people tap outside it, and when the app goes to another page by itself. */
export const ContentViolationFrame = (props: Props) => (
  <UIDialog
    {...props}
    type="floating-center"
    backdropDismiss={false}
    disableGlobalDismiss
    contentClassName={styles.content}
  />
)
