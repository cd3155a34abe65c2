import styles from './ClubForLayoutV2.module.css'
import { ClubHeader } from './ClubHeader'

/** Stands in for a group while it loads. */
export const ClubSkeleton = () => (
  <div className={styles.list} aria-busy>
    <div className={styles.column}>
      <ClubHeader club={null} myId="" />
    </div>
  </div>
)
