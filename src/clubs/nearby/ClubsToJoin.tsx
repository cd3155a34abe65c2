import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import styles from './ClubsToJoin.module.css'

const NearbyClubsQR = lazyPart(() => import('./NearbyClubsQR'), UIDelayedSpinner)

/** For the page of somebody who is in no club. */
export const ClubsToJoin = () => (
  <div className={styles.place}>
    <NearbyClubsQR />
  </div>
)
