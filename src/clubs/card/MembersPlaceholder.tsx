import styles from './MembersPlaceholder.module.css'

/** Grey marks where the members of a club are about to be. */
export const MembersPlaceholder = () => (
  <div className={styles.row} aria-busy>
    <span />
    <span />
    <span />
    <span />
  </div>
)
