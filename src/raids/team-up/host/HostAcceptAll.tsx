import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { OnMount } from '@/core/state/OnMount'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { UILink } from '@/ui/links/UILink'
import { BaseRaidCardView } from '../../cards/BaseRaidCardView'
import { RaidMembers } from '../../cards/RaidMembers'
import { useEarlyTeamUpEligibility, useTeamUpEligibility } from '../eligibility/useTeamUpEligibility'
import { RaidCardContent } from '../RaidCardContent'
import { JoinRaidLobbyMutation } from '../status/JoinRaidLobbyMutation'
import type { TeamUpLobby } from '../status/TeamUpFragment'
import { useTeamUpFlow } from '../TeamUpFlowContext'
import { TeamUpScreen } from '../TeamUpScreen'
import { CountdownRing } from '../waiting/CountdownRing'
import { getAnswerDeadline } from '../waiting/getAnswerDeadline'
import { getSecondsLeft } from '../waiting/getSecondsLeft'
import { GoOrLeaveButtons } from './GoOrLeaveButtons'

/** Others want to join the person's raid. The person has a minute to accept them. */
export function HostAcceptAll({ lobby }: { lobby: TeamUpLobby }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { trackClientTeamUpAction } = useAnalytics()
  useEarlyTeamUpEligibility()
  const isEligible = useTeamUpEligibility()
  const { userId, attempt, leaveLobby, refetchMrlRaidLobbyStatus } = useTeamUpFlow()
  const deadline = getAnswerDeadline(lobby)
  // The list stays as it was at first, so that nobody moves under a finger.
  const [{ joiners, secondsRemaining }] = useState(() => ({
    joiners: lobby.members.filter((member) => member.userId !== userId),
    secondsRemaining: getSecondsLeft(deadline),
  }))
  const request = { dropId: lobby.mapObject!.id, userIds: joiners.map(({ userId }) => userId) }

  const decline = () => leaveLobby('HostAcceptAll')
  const accept = async () => {
    if (!(await isEligible('canLocallyHostTeamUp'))) return decline()
    void trackClientTeamUpAction('TeamUpV2HostClickAcceptAllRequest', { ...request, secondsRemaining })
    await attempt('JoinRaidLobbyMutation.commit', () => JoinRaidLobbyMutation.commit(environment, lobby.id))
  }
  return (
    <TeamUpScreen step={3}>
      <OnMount
        onMount={() => void trackClientTeamUpAction('TeamUpV2HostLoadAcceptAllRequestScreen', request)}
      />
      <BaseRaidCardView mrlGym={lobby.mapObject!.mrlGym!}>
        <RaidCardContent
          title={t('THESE_TRAINERS_ARE_READY_TO_RAID_WITH_YOU')}
          text={
            <Trans
              i18nKey="ACCEPT_THEIR_FRIEND_REQUEST_AND_START_RAIDING_WITH_THEM"
              components={{ LINK: <UILink href={EXTERNAL_LINKS.PROFILE_VISIBILITY_HELP_URL} /> }}
            />
          }
          buttons={
            <GoOrLeaveButtons
              goText={t('ACCEPT_ALL')}
              go={accept}
              leaveText={t('DECLINE_AND_LEAVE')}
              leave={decline}
            >
              <CountdownRing deadline={deadline} onFinish={refetchMrlRaidLobbyStatus} />
            </GoOrLeaveButtons>
          }
        >
          <RaidMembers members={joiners} />
        </RaidCardContent>
      </BaseRaidCardView>
    </TeamUpScreen>
  )
}
