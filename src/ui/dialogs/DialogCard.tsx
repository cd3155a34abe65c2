import type { ReactNode } from 'react'
import styles from './DialogCard.module.css'
import { DialogTitle } from './DialogTitle'

interface Props {
  /** A text. To give it another size or a picture above it, pass a `DialogTitle` and what belongs to it. */
  title?: ReactNode
  /** They stand one below the other. In a `ButtonRow`, they stand side by side. */
  buttons?: ReactNode
  children?: ReactNode
}

/** What a small dialog shows: a title, a few words or controls, and the answers. */
export const DialogCard = ({ title, buttons, children }: Props) => (
  <div className={styles.card}>
    {typeof title === 'string' ? <DialogTitle>{title}</DialogTitle> : title}
    {children}
    {buttons && <div className={styles.buttons}>{buttons}</div>}
  </div>
)
