import type { PropsWithChildren } from 'react'
import styles from './SideBySide.module.css'

/** Buttons of equal width side by side, unless a word of a label is too long for that. */
export const SideBySide = ({ children }: PropsWithChildren) => <div className={styles.row}>{children}</div>
