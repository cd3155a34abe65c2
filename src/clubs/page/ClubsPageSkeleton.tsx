import { useEffect } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { findMyId } from '@/core/graphql/findMyId'
import { ClubsPageStore } from '../current/ClubsPageStore'
import { useAddressedClubId } from '../current/useAddressedClubId'
import { prefetchClub } from '../group/ClubQR'
import { ClubSkeleton } from '../group/ClubSkeleton'
import styles from './ClubsPageSkeleton.module.css'

/** Stands in for the wheel and the group below it while the person's groups load. */
export default function ClubsPageSkeleton() {
  const environment = useRelayEnvironment()
  const addressed = useAddressedClubId()
  useEffect(() => {
    const userId = findMyId(environment)
    const clubId = addressed || (userId && ClubsPageStore.getCurrentClubId(userId))
    if (clubId) prefetchClub(environment, clubId)
  }, [environment, addressed])
  return (
    <>
      <div className={styles.wheel} />
      <ClubSkeleton />
    </>
  )
}
