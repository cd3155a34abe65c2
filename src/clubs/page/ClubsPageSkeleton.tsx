import { useEffect } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useAddressedClubId } from '../current/useAddressedClubId'
import { prefetchClub } from '../group/ClubQR'
import { ClubSkeleton } from '../group/ClubSkeleton'
import styles from './ClubsPageSkeleton.module.css'

/** Stands in for the wheel and the group below it while the person's groups load. */
export default function ClubsPageSkeleton() {
  const environment = useRelayEnvironment()
  const clubId = useAddressedClubId()
  useEffect(() => {
    if (clubId) prefetchClub(environment, clubId)
  }, [environment, clubId])
  return (
    <>
      <div className={styles.wheel} />
      <ClubSkeleton />
    </>
  )
}
