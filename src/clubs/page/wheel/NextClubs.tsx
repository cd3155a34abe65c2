import { useEffect, useState } from 'react'
import { useLoadAfter } from '@/core/graphql/QueryViewContext'
import { useNetworkRecoveries } from '@/core/http/useNetworkRecoveries'
import { IntersectionViewportObserver } from '@/ui/viewport/IntersectionViewportObserver'
import { useClubsPageState } from '../../current/ClubsPageStateContext'
import styles from './NextClubs.module.css'

/** The end of what the wheel has loaded. Loads more when it comes near, or to find the group that is open. */
export function NextClubs({ endCursor }: { endCursor: string }) {
  const [loadAfter, waits] = useLoadAfter()
  const { clubIds, currentClubId } = useClubsPageState()
  const [isNear, setIsNear] = useState(false)
  const networkRecoveries = useNetworkRecoveries()
  const isCurrentMissing = currentClubId !== null && !clubIds.includes(currentClubId)
  // biome-ignore lint/correctness/useExhaustiveDependencies: after a failure, it tries again when the network is back
  useEffect(() => {
    if (isNear || isCurrentMissing) void loadAfter(endCursor)
  }, [loadAfter, endCursor, isNear, isCurrentMissing, waits, networkRecoveries])
  return (
    <IntersectionViewportObserver
      className={styles.end}
      delayMs={0}
      onElementEnter={() => setIsNear(true)}
      onElementLeave={() => setIsNear(false)}
    />
  )
}
