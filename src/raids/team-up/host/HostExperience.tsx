import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useClock } from '@/core/time/useClock'
import { getGymRaidPhase } from '../../rules/getGymRaidPhase'
import { StartHostingRaidMutation } from '../status/StartHostingRaidMutation'
import { useTeamUpFlow } from '../TeamUpFlowContext'
import type { HostableRaid, HostableRaidSearch } from '../useHostableRaids'
import { TeamUpQueueScreen } from '../waiting/TeamUpQueueScreen'
import { chooseHostStep } from './chooseHostStep'
import { HostAcceptAll } from './HostAcceptAll'
import { HostRaidSelectionCard } from './HostRaidSelectionCard'
import { RaidPicker } from './RaidPicker'

/** Shown to hosts, though one joiner is enough. */
const WANTED_JOINERS = 5

interface Props {
  search: HostableRaidSearch
  initialRaidToHostMapObjectId: string | null
  cancelHosting: (leavingSource: string) => void
}

/** The screens for somebody who invites others to a raid. */
export function HostExperience({ search, initialRaidToHostMapObjectId, cancelHosting }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { status, attempt, leaveQueue } = useTeamUpFlow()
  const [selectedRaid, selectRaid] = useState<HostableRaid>()
  const wanted = search.raids.find(({ id }) => id === initialRaidToHostMapObjectId)
  if (wanted && !selectedRaid) selectRaid(wanted)
  // The raid may end before anybody has joined.
  const isOver = useClock(() => getGymRaidPhase(selectedRaid?.mrlGym?.raid) === 'raid-end')
  const { queueing, lobby } = status

  const step = chooseHostStep(status)
  if (step === 'wait for joiners') {
    const accepted = queueing ? 0 : (lobby?.members.filter(({ accepted }) => accepted).length ?? 0)
    return (
      <TeamUpQueueScreen
        step={2}
        header={t('FINDING_A_RAID_GROUP_FOR_YOU')}
        subtitle={t('TRAINERS_INTERESTED', {
          count: WANTED_JOINERS,
          accepted,
          minUsers: WANTED_JOINERS,
        })}
        isLong
        hostedGymId={lobby?.mapObject?.id ?? ''}
        leave={() => leaveQueue('HostQueuingScreen')}
      />
    )
  }
  if (step === 'accept them') return <HostAcceptAll key={lobby!.statusTimestamp} lobby={lobby!} />
  if (!selectedRaid || isOver)
    return <RaidPicker search={search} choose={selectRaid} cancelHosting={cancelHosting} />
  return (
    <HostRaidSelectionCard
      raid={selectedRaid}
      startHosting={() =>
        attempt('StartHostingRaidMutation.commit', () =>
          StartHostingRaidMutation.commit(environment, selectedRaid.id),
        )
      }
      cancelHosting={cancelHosting}
    />
  )
}
