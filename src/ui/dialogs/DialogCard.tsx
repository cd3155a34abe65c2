import type { ReactNode } from 'react'
import { classNames } from '../classNames'
import styles from './DialogCard.module.css'
import { DialogTitle } from './DialogTitle'

interface Props {
  /** A question is more compact than other dialogs, and an offer has wider margins. */
  kind?: 'question' | 'offer'
  /** A text or, for another size or a picture above it, a `DialogTitle` with whatever belongs to it. */
  title?: ReactNode
  /** Shown one below the other. To have them side by side, put them into a `SideBySide`. */
  buttons?: ReactNode
  children?: ReactNode
}

/** What a small dialog shows: a title, a few words or controls, and the answers. */
export const DialogCard = ({ kind, title, buttons, children }: Props) => (
  <div className={classNames(styles.card, kind && styles[kind])}>
    {typeof title === 'string' ? <DialogTitle>{title}</DialogTitle> : title}
    {children}
    {buttons && <div className={styles.buttons}>{buttons}</div>}
  </div>
)
