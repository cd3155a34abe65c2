import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { OnMount } from '@/core/state/OnMount'
import { TimeMs } from '@/core/time/TimeMs'
import { useDelayedOff } from '@/core/time/useDelayedOff'
import { useDistanceKm } from '@/location/position/useDistanceKm'
import { needsRemotePass } from '../../rules/raidDistances'
import { useJoinersInQueue } from '../JoinersInQueueContext'
import { getTimeQueueing } from '../status/getTimeQueueing'
import { findMember } from '../status/TeamUpFragment'
import { useTeamUpFlow } from '../TeamUpFlowContext'
import { TeamUpQueueScreen } from '../waiting/TeamUpQueueScreen'
import { chooseJoinerScreen } from './chooseJoinerScreen'
import { JoinerRaidMatch } from './JoinerRaidMatch'

/** Shown to joiners, the host among them, though one joiner is enough. */
const WANTED_PLAYERS = 6

const DECLINED_NOTICE_MS = 5 * TimeMs.SECOND

/** What the backend is told when a lobby begins to wait, by the lobby's status. */
const WAITING_ACTIONS = new Map([
  ['PENDING_JOINERS', 'TeamUpV2JoinerQueueWaitingForOtherJoiners'],
  ['PENDING_HOST', 'TeamUpV2JoinerQueueWaitingForHostAccept'],
])

/** The screens for somebody who joins another person's raid. */
export function JoinerExperience() {
  const { t } = useTranslation()
  const { trackClientTeamUpAction } = useAnalytics()
  const { userId, status, leaveQueue } = useTeamUpFlow()
  const { joinersInQueueByRadius } = useJoinersInQueue()
  const { queueing, lobby } = status
  const distance = useDistanceKm(lobby?.mapObject?.mrlGym?.location)

  // Only the host can send people back to the queue after they have accepted.
  const hadJustAccepted = useDelayedOff(Boolean(findMember(lobby, userId)?.accepted), DECLINED_NOTICE_MS)
  const { step, waiting } = chooseJoinerScreen(status, userId, hadJustAccepted && queueing && !lobby)

  const leavingSource = waiting?.leavingSource

  const action = WAITING_ACTIONS.get(lobby?.lobbyStatus ?? '')
  const track = () =>
    trackClientTeamUpAction(action!, {
      dropId: lobby?.mapObject?.id,
      distance: distance ?? 0,
      remotePassRequired: distance === undefined || needsRemotePass(distance),
      timeQueueing: getTimeQueueing(status.queueingSince),
    })
  const accepted = lobby?.members.filter(({ accepted }) => accepted).length ?? 0
  return (
    <>
      {action && <OnMount key={action} onMount={track} />}
      {waiting ? (
        <TeamUpQueueScreen
          step={step}
          header={t(waiting.header)}
          subtitle={t(waiting.subtitle, {
            accepted,
            minUsers: WANTED_PLAYERS,
            count: joinersInQueueByRadius ?? 0,
          })}
          isLong={waiting.isLong}
          leave={leavingSource === undefined ? undefined : () => leaveQueue(leavingSource)}
        />
      ) : (
        <JoinerRaidMatch key={lobby!.id} lobby={lobby!} />
      )}
    </>
  )
}
