import { TestIds } from '@/ui/test-ids'
import styles from './ActivityCenterLoadingSkeleton.module.css'

/** Grey blocks where sections are about to be. */
export const ActivityCenterLoadingSkeleton = () => (
  <div className={styles.blocks} aria-busy>
    <div className={styles.block} />
    <div className={styles.block} data-test-id={TestIds.ActivityCenterLoadingId} />
    <div className={styles.block} />
  </div>
)
