import { useCallback } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { useOnReturn } from '@/core/state/useOnReturn'
import { useStoredValue } from '@/core/storage/useStoredValue'
import { useRefreshAt } from '@/core/time/useRefreshAt'
import { endPastShares } from './endPastShares'
import { endShares } from './ownShares'
import { UserLocationStore } from './UserLocationStore'

/**
 * Whether the person shares their location from this device. A share ends here when its hour is over. Whoever comes back
 * to the app may have stopped one on another device.
 */
export function useIsSharing(userId: string): boolean {
  const shares = useStoredValue(UserLocationStore, 'shares')?.filter((share) => share.userId === userId)
  const nextEnd = shares?.length ? Math.min(...shares.map(({ expiresAt }) => expiresAt)) : null
  const endNext = useCallback(() => void endShares(({ expiresAt }) => expiresAt <= nextEnd!), [nextEnd])
  useRefreshAt(nextEnd, endNext)

  const environment = useRelayEnvironment()
  // Without an answer, the share goes on.
  useOnReturn(useIsAppActive(), () => endPastShares(environment, userId).catch(() => {}))
  return nextEnd !== null
}
