import { type PropsWithChildren, useEffect, useMemo, useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useOnNetworkRecovery } from '@/core/http/useOnNetworkRecovery'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { useOnReturn } from '@/core/state/useOnReturn'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'
import { useIsLayerOpen } from '@/ui/layers/IsLayerOpenContext'
import { useToast } from '@/ui/toasts/ToastContext'
import { getTimeQueueing } from './status/getTimeQueueing'
import { LeaveRaidLobbyMutation } from './status/LeaveRaidLobbyMutation'
import type { TeamUpStatus } from './status/TeamUpFragment'
import { type TeamUpFlow, TeamUpFlowContext } from './TeamUpFlowContext'
import { useLastPlace } from './useLastPlace'
import { useRaidQueue } from './useRaidQueue'
import { useRequiredPlace } from './useRequiredPlace'

const POLLING_MS = 5 * TimeMs.SECOND

interface Props extends PropsWithChildren {
  userId: string
  status: TeamUpStatus
  /** Whether the status is being asked for. */
  isAsking: boolean
}

/** Keeps the status up to date while the person waits, and provides what the screens of team-up have in common. */
export function TeamUpFlowProvider({ userId, status, isAsking, children }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const refresh = useRefresh()
  const { trackClientTeamUpAction } = useAnalytics()
  const { showFeedbackToast } = useToast()
  const queue = useRaidQueue()
  const findPlace = useRequiredPlace()
  const getLastPlace = useLastPlace()
  const isAskingNow = useRef(isAsking)
  useEffect(() => {
    isAskingNow.current = isAsking
  }, [isAsking])

  const flow = useMemo((): TeamUpFlow => {
    const trackLeaving = (leavingSource: string) =>
      void trackClientTeamUpAction('TeamUpV2LeaveFunnel', {
        leavingSource,
        timeQueueing: getTimeQueueing(status.queueingSince),
      })
    const attempt = async (name: string, action: () => Promise<unknown>) => {
      let hasFailed = false
      try {
        await action()
      } catch (error) {
        hasFailed = true
        logError(name, 'attempt', 'TeamUp', error)
        showFeedbackToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'), 'none')
      }
      if (hasFailed || isAskingNow.current) void refresh()
    }
    return {
      userId,
      status,
      refetchMrlRaidLobbyStatus() {
        if (!isAskingNow.current) void refresh()
      },
      attempt,
      async joinQueue() {
        const place = await findPlace()
        if (place) await attempt('JoinRaidQueueMutation.commit', () => queue.join(place))
      },
      async leaveQueue(leavingSource) {
        trackLeaving(leavingSource)
        await attempt('LeaveRaidQueueMutation.commit', () => queue.leave(getLastPlace()))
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
    findPlace,
    getLastPlace,
    queue,
  ])

  // Requests that were running when the phone was locked or lost its network may never be answered.
  const isAppActive = useIsAppActive()
  useOnReturn(isAppActive, () => void refresh())
  // Somebody can open the drawer again while it is still closing.
  useOnReturn(useIsLayerOpen(), () => void refresh())
  useOnNetworkRecovery(refresh)

  const isWaiting = status.queueing || Boolean(status.lobby && status.lobby.lobbyStatus !== 'ACTIVE')
  return (
    <TeamUpFlowContext value={flow}>
      {isWaiting && isAppActive && (
        <Poller intervalTimeMs={POLLING_MS} pollingFn={flow.refetchMrlRaidLobbyStatus} />
      )}
      {children}
    </TeamUpFlowContext>
  )
}
