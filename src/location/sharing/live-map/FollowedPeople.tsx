import { debounce } from 'es-toolkit'
import { type ReactNode, useCallback, useEffect, useMemo, useRef } from 'react'
import { graphql } from 'react-relay'
import type { FollowedPeople_sessions$key } from '@/__generated__/FollowedPeople_sessions.graphql'
import type { LiveLocationsMap_userById$key } from '@/__generated__/LiveLocationsMap_userById.graphql'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useRefreshAfterAbsence } from '@/core/graphql/useRefreshAfterAbsence'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'
import sheet from '../MapWithSheet.module.css'
import { LOCATE_INTERVAL_MS, useLocateDevice } from '../useLocateDevice'
import { useRunningShares } from '../useRunningShares'
import { LiveLocationsMap } from './LiveLocationsMap'
import { OthersSheet } from './OthersSheet'

const DEFAULT_REFRESH_MS = 20 * TimeMs.SECOND

export interface Followed {
  /** The person who looks at the map. */
  userId: string | undefined
  /** The map opens at this person's place. */
  userById: LiveLocationsMap_userById$key
}

interface Props extends Followed {
  sessions: FollowedPeople_sessions$key
  /** Renders the sheet below the map while the person shares their own location there. */
  renderOwnShare: (share: { id: string; expiresAt: string }) => ReactNode
}

/** Follows people on a map by refreshing the query around it again and again. */
export function FollowedPeople({ userId, userById, renderOwnShare, ...props }: Props) {
  const { getSetting } = useClientSettings()
  const sessions = useFragmentData(
    graphql`
      fragment FollowedPeople_sessions on LocationSharingSession @relay(plural: true) {
        id
        expiresAt
        isStopped
        user {
          id
        }
        ...LiveLocationsMap_locationSharingSessions
      }
    `,
    props.sessions,
  )
  const running = useRunningShares(sessions)
  const own = running.find(({ user }) => user.id === userId)

  const refresh = useRefresh()
  const locateDevice = useLocateDevice()
  const isAsking = useRef(false)
  const refetch = useCallback(async () => {
    locateDevice()
    // A new request would replace the current one, so on a slow connection, no response would ever count.
    if (isAsking.current) return
    isAsking.current = true
    await refresh()
    isAsking.current = false
  }, [locateDevice, refresh])
  const refetchSoon = useMemo(() => debounce(refetch, TimeMs.SECOND), [refetch])
  useEffect(() => () => refetchSoon.cancel(), [refetchSoon])
  useRefreshAfterAbsence()
  const interval = Number.parseInt(getSetting('fastMapPollingIntervalMs') ?? '', 10)

  return (
    <div className={sheet.panel}>
      <Poller intervalTimeMs={interval >= 0 ? interval : DEFAULT_REFRESH_MS} pollingFn={refetch} />
      <Poller intervalTimeMs={LOCATE_INTERVAL_MS} pollingFn={locateDevice} />
      <div className={sheet.map}>
        <LiveLocationsMap
          userId={userId}
          userById={userById}
          locationSharingSessions={running}
          onMapIdle={refetchSoon}
        />
      </div>
      {own ? renderOwnShare(own) : <OthersSheet hasEnded={running.length === 0} />}
    </div>
  )
}
