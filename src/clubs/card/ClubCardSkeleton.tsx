import { GroupAvatar } from '@/ui/people/GroupAvatar'
import styles from './ClubCardFrame.module.css'
import { MembersPlaceholder } from './MembersPlaceholder'

/** Stands in for a club's card until something is known about the club. */
export const ClubCardSkeleton = () => (
  <div className={styles.card} aria-busy>
    <div className={styles.header}>
      <div className={styles.texts}>
        <span className={styles.bar} />
        <span className={styles.bar} />
      </div>
      <GroupAvatar size={40} />
    </div>
    <div className={styles.foot}>
      <MembersPlaceholder />
    </div>
  </div>
)
