import { ClubSkeleton } from '../group/ClubSkeleton'
import styles from './ClubsPageSkeleton.module.css'

/** Stands in for the wheel and the group below it while the person's groups load. */
export default function ClubsPageSkeleton() {
  return (
    <>
      <div className={styles.wheel} />
      <ClubSkeleton />
    </>
  )
}
