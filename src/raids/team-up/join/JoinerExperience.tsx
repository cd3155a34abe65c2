import { useTranslation } from '@/core/i18n/useTranslation'
import { useJoinersInQueue } from '../JoinersInQueueContext'
import { useTeamUpFlow } from '../TeamUpFlowContext'
import { TeamUpQueueScreen } from '../waiting/TeamUpQueueScreen'
import { chooseJoinerScreen } from './chooseJoinerScreen'
import { JoinerRaidMatch } from './JoinerRaidMatch'

/** Shown to joiners, the host among them, though one joiner is enough. */
const WANTED_PLAYERS = 6

/** The way of somebody who comes to another one's raid. */
export function JoinerExperience() {
  const { t } = useTranslation()
  const { userId, status, leaveQueue } = useTeamUpFlow()
  const { joinersInQueueByRadius } = useJoinersInQueue()
  const { step, waiting } = chooseJoinerScreen(status, userId, false)
  if (!waiting) return <JoinerRaidMatch lobby={status.lobby!} />
  const { header, subtitle, leavingSource, isLong } = waiting
  const accepted = status.lobby?.members.filter(({ accepted }) => accepted).length ?? 0
  return (
    <TeamUpQueueScreen
      step={step}
      header={t(header)}
      subtitle={t(subtitle, { accepted, minUsers: WANTED_PLAYERS, count: joinersInQueueByRadius ?? 0 })}
      isLong={isLong}
      leave={leavingSource === undefined ? undefined : () => leaveQueue(leavingSource)}
    />
  )
}
