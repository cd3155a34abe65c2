import type { ReactNode } from 'react'
import styles from './Phone.module.css'

/** A small screen, for samples that fill one. */
export const Phone = ({ children }: { children: ReactNode }) => <div className={styles.phone}>{children}</div>
