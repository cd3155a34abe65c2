import { type PropsWithChildren, useMemo, useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { toLatLng } from '@/core/geo/LatLng'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { useOnReturn } from '@/core/state/useOnReturn'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { useToast } from '@/ui/toasts/ToastContext'
import { useJoinersInQueue } from './JoinersInQueueContext'
import { LeaveRaidLobbyMutation } from './status/LeaveRaidLobbyMutation'
import { LeaveRaidQueueMutation } from './status/LeaveRaidQueueMutation'
import type { TeamUpStatus } from './status/TeamUpFragment'
import { type TeamUpFlow, TeamUpFlowContext } from './TeamUpFlowContext'

const POLLING_MS = 5 * TimeMs.SECOND

interface Props extends PropsWithChildren {
  userId: string
  status: TeamUpStatus
}

/** Keeps what the person sees of team-up true while they wait, and does what its screens have in common. */
export function TeamUpFlowProvider({ userId, status, children }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const refresh = useRefresh()
  const isAppActive = useIsAppActive()
  const { trackClientTeamUpAction } = useAnalytics()
  const { showFeedbackToast } = useToast()
  const { getKnownPosition } = useCurrentLocation()
  const { updateJoinersInQueueByRadius } = useJoinersInQueue()
  const asked = useRef<Promise<boolean>>(undefined)

  const flow = useMemo((): TeamUpFlow => {
    const ask = async () => {
      const answer = refresh()
      asked.current = answer
      await answer
      if (asked.current === answer) asked.current = undefined
    }
    const getTimeQueueing = () =>
      status.queueingSince ? (Date.now() - toDeviceTime(status.queueingSince)) / TimeMs.SECOND : null
    const trackLeaving = (leavingSource: string) =>
      void trackClientTeamUpAction('TeamUpV2LeaveFunnel', { leavingSource, timeQueueing: getTimeQueueing() })
    const attempt = async (name: string, deed: () => Promise<unknown>) => {
      const failure = await deed().then(
        () => undefined,
        (error) => ({ error }),
      )
      if (failure) {
        logError(name, 'attempt', 'TeamUp', failure.error)
        showFeedbackToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'), 'none')
      }
      if (failure || asked.current) void ask()
    }
    return {
      userId,
      status,
      getTimeQueueing,
      refetchMrlRaidLobbyStatus: () => void (asked.current ?? ask()),
      attempt,
      async leaveQueue(leavingSource) {
        const location = toLatLng(getKnownPosition()?.coords)
        if (!location) return showFeedbackToast(t('SORRY_WE_CANT_FIND_YOUR_LOCATION'), 'none')
        trackLeaving(leavingSource)
        await attempt('LeaveRaidQueueMutation.commit', async () => {
          const left = await LeaveRaidQueueMutation.commit(environment, location)
          if (left) updateJoinersInQueueByRadius(left.mrlTeamUpActivity.joinersInQueueByRadius)
        })
      },
      leaveLobby(leavingSource) {
        trackLeaving(leavingSource)
        return attempt('LeaveRaidLobbyMutation.commit', () =>
          LeaveRaidLobbyMutation.commit(environment, status.lobby?.id ?? ''),
        )
      },
    }
  }, [
    t,
    environment,
    refresh,
    userId,
    status,
    trackClientTeamUpAction,
    showFeedbackToast,
    getKnownPosition,
    updateJoinersInQueueByRadius,
  ])

  const isWaiting = status.queueing || Boolean(status.lobby && status.lobby.lobbyStatus !== 'ACTIVE')
  useOnReturn(isAppActive, () => isWaiting && flow.refetchMrlRaidLobbyStatus())
  return (
    <TeamUpFlowContext value={flow}>
      {isWaiting && isAppActive && (
        <Poller intervalTimeMs={POLLING_MS} pollingFn={flow.refetchMrlRaidLobbyStatus} />
      )}
      {children}
    </TeamUpFlowContext>
  )
}
