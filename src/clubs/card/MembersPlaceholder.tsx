import styles from './MembersPlaceholder.module.css'

/** Grey placeholders for the members of a club while they load. */
export const MembersPlaceholder = () => (
  <div className={styles.row} aria-busy>
    <span />
    <span />
    <span />
    <span />
  </div>
)
