import { toDeviceTime } from '@/core/time/backendClock'
import { useRedraw } from '@/core/time/useRedraw'
import { useRefreshAt } from '@/core/time/useRefreshAt'

interface Share {
  readonly expiresAt: string
  readonly isStopped: boolean
}

/**
 * The first of these shares that is neither stopped nor over. The record store still has those that have ended, and
 * nobody tells when the time of one is up: the component draws again by itself then.
 */
export function useRunningShare<Session extends Share>(
  shares: readonly (Session | null | undefined)[],
): Session | undefined {
  const running = shares.find(
    (share) => share && !share.isStopped && toDeviceTime(share.expiresAt) > Date.now(),
  )
  useRefreshAt(running ? toDeviceTime(running.expiresAt) + 1 : null, useRedraw())
  return running ?? undefined
}
