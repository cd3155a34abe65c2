import type { ReactNode } from 'react'
import { classNames } from '@/ui/classNames'
import styles from './MeetupFact.module.css'

interface Props {
  /** An icon, or a number. */
  icon: ReactNode
  /** Shown at the end of the row, such as a button. */
  end?: ReactNode
  className?: string
  children: ReactNode
}

/** A row with one of the first things to know about a meetup: when and where it is, and who is coming. */
export const MeetupFact = ({ icon, end, className, children }: Props) => (
  <section className={classNames(styles.fact, className)}>
    <span className={styles.icon}>{icon}</span>
    <div className={styles.content}>{children}</div>
    {end}
  </section>
)
