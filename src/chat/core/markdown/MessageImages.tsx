import type { ReactNode } from 'react'
import styles from './MessageImages.module.css'

const MAX_IMAGES = 3

/** The pictures of a message, below its text. More than three don't show. */
export const MessageImages = ({ children }: { children: ReactNode[] }) =>
  children.length > 0 && <div className={styles.images}>{children.slice(0, MAX_IMAGES)}</div>
