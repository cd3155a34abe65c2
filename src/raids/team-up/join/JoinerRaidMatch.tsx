import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { BaseRaidCardWithInfoView } from '../../cards/BaseRaidCardWithInfoView'
import { useTeamUpEligibility } from '../eligibility/useTeamUpEligibility'
import { JoinRaidLobbyMutation } from '../status/JoinRaidLobbyMutation'
import type { TeamUpLobby } from '../status/TeamUpFragment'
import { useTeamUpFlow } from '../TeamUpFlowContext'
import { TeamUpScreen } from '../TeamUpScreen'
import { CountdownRing } from '../waiting/CountdownRing'
import { getAnswerDeadline } from '../waiting/getAnswerDeadline'

/** Somebody hosts a raid to which the person can come. They have a minute to answer. */
export function JoinerRaidMatch({ lobby }: { lobby: TeamUpLobby }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const isEligible = useTeamUpEligibility()
  const { attempt, leaveLobby, refetchMrlRaidLobbyStatus } = useTeamUpFlow()
  const decline = () => leaveLobby('JoinerRaidFound')
  const join = async () => {
    if (!(await isEligible('canJoinTeamUp'))) return decline()
    await attempt('JoinRaidLobbyMutation.commit', () => JoinRaidLobbyMutation.commit(environment, lobby.id))
  }
  return (
    <TeamUpScreen step={2}>
      <BaseRaidCardWithInfoView mrlGym={lobby.mapObject!.mrlGym!}>
        <UIButton onClick={join}>{t('SEND_REQUEST_TO_JOIN')}</UIButton>
        <UIButton onClick={decline}>{t('DECLINE')}</UIButton>
        <CountdownRing deadline={getAnswerDeadline(lobby)} onFinish={refetchMrlRaidLobbyStatus} />
      </BaseRaidCardWithInfoView>
    </TeamUpScreen>
  )
}
