import { useCallback } from 'react'
import { useStoredValue } from '@/core/storage/useStoredValue'
import { useClock } from '@/core/time/useClock'
import { useRefreshAt } from '@/core/time/useRefreshAt'
import { removeOwnShares } from './ownShares'
import { UserLocationStore } from './UserLocationStore'

/** Whether the person shares their location from this device. Each share ends here when its hour is over. */
export function useIsSharing(userId: string): boolean {
  const shares = useStoredValue(UserLocationStore, 'shares')?.filter((share) => share.userId === userId)
  const nextEnd = shares?.length ? Math.min(...shares.map(({ expiresAt }) => expiresAt)) : null
  const endNext = useCallback(() => removeOwnShares(({ expiresAt }) => expiresAt <= nextEnd!), [nextEnd])
  useRefreshAt(nextEnd, endNext)
  // After a restart, a share may long have been over.
  return useClock((now) => Boolean(shares?.some(({ expiresAt }) => expiresAt > now)))
}
