import type { ReactNode } from 'react'
import { classNames } from '../classNames'
import styles from './DialogCard.module.css'
import { DialogTitle } from './DialogTitle'

interface Props {
  /** A question stands closer together than other dialogs, an offer farther from the edge. */
  kind?: 'question' | 'offer'
  /** A text. To give it another size or a picture above it, pass a `DialogTitle` and what belongs to it. */
  title?: ReactNode
  /** They stand one below the other. In a `SideBySide`, they stand side by side. */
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
