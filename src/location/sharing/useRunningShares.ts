import { toDeviceTime } from '@/core/time/toDeviceTime'
import { useRefreshAt } from '@/core/time/useRefreshAt'
import { useRerender } from '@/core/time/useRerender'

interface Share {
  readonly expiresAt: string
  readonly isStopped: boolean
}

/**
 * The shares that are neither stopped nor over. The record store keeps the others, too, and people who are offline
 * don't hear when a share ends. So the component renders again by itself when a share's time is up.
 */
export function useRunningShares<Session extends Share>(
  shares: readonly (Session | null | undefined)[],
): readonly Session[] {
  const running = shares.filter(
    (share): share is Session =>
      share != null && !share.isStopped && toDeviceTime(share.expiresAt) > Date.now(),
  )
  const ends = running.map(({ expiresAt }) => toDeviceTime(expiresAt))
  useRefreshAt(ends.length ? Math.min(...ends) + 1 : null, useRerender())
  return running
}
