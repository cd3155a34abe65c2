import type { ReactNode } from 'react'
import styles from './TabBarExitContainer.module.css'

/** Holds a dock of the tab bar above the bottom edge of the page around it. */
export const TabBarExitContainer = ({ children }: { children: ReactNode }) => (
  <div className={styles.page}>
    <div className={styles.slot}>{children}</div>
  </div>
)
