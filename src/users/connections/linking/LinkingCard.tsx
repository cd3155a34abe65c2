import type { ReactNode } from 'react'
import { classNames } from '@/ui/classNames'
import centred from '@/ui/pages/centred.module.css'
import styles from './LinkingCard.module.css'

interface Props {
  children: ReactNode
  /** Shown below the card. */
  footer?: ReactNode
}

/** The frame of every page to which other services send people back. */
export const LinkingCard = ({ children, footer }: Props) => (
  <main className={classNames(centred.column, styles.page)}>
    <div className={styles.card}>{children}</div>
    {footer}
  </main>
)
