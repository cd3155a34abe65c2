import styles from './UnreadDot.module.css'

/** A red dot at the corner of an icon. The label says the same in words. */
export const UnreadDot = ({ label }: { label: string }) => (
  <span role="img" aria-label={label} className={styles.dot} />
)
