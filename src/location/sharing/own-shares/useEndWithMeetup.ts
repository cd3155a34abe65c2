import { minBy } from 'es-toolkit'
import { useCallback } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { logError } from '@/core/reporting/logError'
import { useStoredValue } from '@/core/storage/useStoredValue'
import { useRefreshAt } from '@/core/time/useRefreshAt'
import { stopShare } from './stopShare'
import { UserLocationStore } from './UserLocationStore'

/**
 * Ends a host's share when the meetup ends. Otherwise, guests could follow them home for the rest of the hour, while
 * the host no longer finds the meetup in their lists, and can't stop it.
 */
export function useEndWithMeetup(): void {
  const environment = useRelayEnvironment()
  const shares = useStoredValue(UserLocationStore, 'shares') ?? []
  const { id, meetupEndsAt = null } = minBy(shares, ({ meetupEndsAt = Infinity }) => meetupEndsAt) ?? {}

  const end = useCallback(() => {
    stopShare(environment, id!).catch((error) =>
      logError('StopDmLocationSharingSessionMutation', 'end', 'useEndWithMeetup', error),
    )
  }, [environment, id])
  useRefreshAt(meetupEndsAt, end)
}
