import { useMemo } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { OnMount } from '@/core/state/OnMount'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { useDistanceKm } from '@/location/position/useDistanceKm'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { REMOTE_RAID_PASS_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { focusOnMount } from '@/ui/layers/focusOnMount'
import { UILink } from '@/ui/links/UILink'
import { UIText } from '@/ui/text/UIText'
import { BaseRaidCardWithInfoView } from '../../cards/BaseRaidCardWithInfoView'
import { REMOTE_RAID_PASS_DISTANCE_KM } from '../../rules/raidDistances'
import { useTeamUpEligibility } from '../eligibility/useTeamUpEligibility'
import { JoinRaidLobbyMutation } from '../status/JoinRaidLobbyMutation'
import { findHost, type TeamUpLobby } from '../status/TeamUpFragment'
import { useTeamUpFlow } from '../TeamUpFlowContext'
import { TeamUpScreen } from '../TeamUpScreen'
import { CountdownRing } from '../waiting/CountdownRing'
import { getAnswerDeadline } from '../waiting/getAnswerDeadline'
import { getSecondsLeft } from '../waiting/getSecondsLeft'
import styles from './JoinerRaidMatch.module.css'

const PASS = { ...REMOTE_RAID_PASS_IMAGE, width: 40, height: 40 }

/** Somebody hosts a raid to which the person can come. They have a minute to answer. */
export function JoinerRaidMatch({ lobby }: { lobby: TeamUpLobby }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { trackClientTeamUpAction } = useAnalytics()
  const isEligible = useTeamUpEligibility()
  const { attempt, leaveLobby, getTimeQueueing, refetchMrlRaidLobbyStatus } = useTeamUpFlow()
  const { id: dropId, mrlGym } = lobby.mapObject!
  const distance = useDistanceKm(mrlGym!.location)
  const remotePassRequired = distance !== undefined && distance > REMOTE_RAID_PASS_DISTANCE_KM
  const deadline = getAnswerDeadline(lobby)
  const secondsRemaining = useMemo(() => getSecondsLeft(deadline), [deadline])

  const track = (action: string, answer?: object) =>
    void trackClientTeamUpAction(action, {
      distance: distance ?? 0,
      dropId,
      remotePassRequired,
      timeQueueing: getTimeQueueing(),
      ...answer,
    })
  const trackAnswer = (action: string) =>
    track(action, { secondsRemaining, hostUserId: findHost(lobby)?.userId ?? '' })

  const decline = () => void leaveLobby('JoinerRaidFound')
  const join = async () => {
    if (!(await isEligible('canJoinTeamUp'))) return decline()
    void attempt('JoinRaidLobbyMutation.commit', () => JoinRaidLobbyMutation.commit(environment, lobby.id))
    trackAnswer('TeamUpV2JoinerSendRequestToJoin')
  }
  return (
    <TeamUpScreen step={2}>
      {distance !== undefined && <OnMount onMount={() => track('TeamUpV2JoinerLoadRaidFound')} />}
      <BaseRaidCardWithInfoView mrlGym={mrlGym!}>
        <div ref={focusOnMount} tabIndex={-1} className={styles.content}>
          <DialogTitle>{t('WE_FOUND_A_RAID_GROUP_FOR_YOU')}</DialogTitle>
          <UIText color="medium">
            {t(
              'YOU_MUST_BE_FRIENDS_WITH_THE_HOST_TO_JOIN_IF_THE_HOST_ACCEPTS_YOUR_REQUEST_YOULL_BECOME_FRIENDS',
            )}{' '}
            <UILink href={EXTERNAL_LINKS.PROFILE_VISIBILITY_HELP_URL} className={styles.link}>
              {t('LEARN_MORE')}
            </UILink>
          </UIText>
          {remotePassRequired && (
            <p className={styles.pass}>
              <UIImage src={PASS} alt="" />
              <UIText variant="subtitle2" weight="bold" color="dark">
                {t('REMOTE_RAID_PASS_REQUIRED')}
              </UIText>
            </p>
          )}
          {/* Neither button waits for an answer that is on its way: somebody may think better of it. */}
          <UIButton
            expand="block"
            onClick={() => join().catch((error) => logError('isEligible', 'join', 'JoinerRaidMatch', error))}
          >
            {t('SEND_REQUEST_TO_JOIN')}
          </UIButton>
          <div className={styles.foot}>
            <UIButton
              fill="clear"
              onClick={() => {
                decline()
                trackAnswer('TeamUpV2JoinerPassMatch')
              }}
            >
              {t('DECLINE')}
            </UIButton>
            {secondsRemaining > 0 && (
              <CountdownRing deadline={deadline} onFinish={refetchMrlRaidLobbyStatus} />
            )}
          </div>
        </div>
      </BaseRaidCardWithInfoView>
    </TeamUpScreen>
  )
}
