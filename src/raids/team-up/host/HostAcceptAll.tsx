import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { BaseRaidCardView } from '../../cards/BaseRaidCardView'
import { RaidMembers } from '../../cards/RaidMembers'
import { useTeamUpEligibility } from '../eligibility/useTeamUpEligibility'
import { JoinRaidLobbyMutation } from '../status/JoinRaidLobbyMutation'
import type { TeamUpLobby } from '../status/TeamUpFragment'
import { useTeamUpFlow } from '../TeamUpFlowContext'
import { TeamUpScreen } from '../TeamUpScreen'
import { CountdownRing } from '../waiting/CountdownRing'
import { getAnswerDeadline } from '../waiting/getAnswerDeadline'

/** Others have come to the person's raid, who has a minute to accept them. */
export function HostAcceptAll({ lobby }: { lobby: TeamUpLobby }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const isEligible = useTeamUpEligibility()
  const { userId, attempt, leaveLobby, refetchMrlRaidLobbyStatus } = useTeamUpFlow()
  const decline = () => leaveLobby('HostAcceptAll')
  const accept = async () => {
    if (!(await isEligible('canLocallyHostTeamUp'))) return decline()
    await attempt('JoinRaidLobbyMutation.commit', () => JoinRaidLobbyMutation.commit(environment, lobby.id))
  }
  return (
    <TeamUpScreen step={3}>
      <BaseRaidCardView mrlGym={lobby.mapObject!.mrlGym!}>
        <RaidMembers members={lobby.members.filter((member) => member.userId !== userId)} />
        <UIAsyncButton onClick={accept}>{t('ACCEPT_ALL')}</UIAsyncButton>
        <UIAsyncButton onClick={decline}>{t('DECLINE_AND_LEAVE')}</UIAsyncButton>
        <CountdownRing deadline={getAnswerDeadline(lobby)} onFinish={refetchMrlRaidLobbyStatus} />
      </BaseRaidCardView>
    </TeamUpScreen>
  )
}
