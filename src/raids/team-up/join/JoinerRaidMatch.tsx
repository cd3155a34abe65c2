import { useEffect, useMemo, useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { OnMount } from '@/core/state/OnMount'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { TimeMs } from '@/core/time/TimeMs'
import { FRESH_POSITION_OPTIONS, useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { useDistanceKm } from '@/location/position/useDistanceKm'
import { UIButton } from '@/ui/buttons/UIButton'
import { UILink } from '@/ui/links/UILink'
import { BaseRaidCardWithInfoView } from '../../cards/BaseRaidCardWithInfoView'
import { RemotePassNote } from '../../cards/RemotePassNote'
import { needsRemotePass } from '../../rules/raidDistances'
import { useEarlyTeamUpEligibility, useTeamUpEligibility } from '../eligibility/useTeamUpEligibility'
import { RaidCardContent } from '../RaidCardContent'
import styles from '../RaidCardContent.module.css'
import { getTimeQueueing } from '../status/getTimeQueueing'
import { JoinRaidLobbyMutation } from '../status/JoinRaidLobbyMutation'
import { findHost, type TeamUpLobby } from '../status/TeamUpFragment'
import { useTeamUpFlow } from '../TeamUpFlowContext'
import { TeamUpScreen } from '../TeamUpScreen'
import { CountdownRing } from '../waiting/CountdownRing'
import { getAnswerDeadline } from '../waiting/getAnswerDeadline'
import { getSecondsLeft } from '../waiting/getSecondsLeft'

/** Somebody hosts a raid that the person can join. They have a minute to answer. */
export function JoinerRaidMatch({ lobby }: { lobby: TeamUpLobby }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { trackClientTeamUpAction } = useAnalytics()
  useEarlyTeamUpEligibility()
  const isEligible = useTeamUpEligibility()
  const { status, attempt, leaveLobby, refetchMrlRaidLobbyStatus } = useTeamUpFlow()
  const { id: dropId, mrlGym } = lobby.mapObject!
  const { getCurrentPosition } = useCurrentLocation()
  // While they waited, they may have travelled so far that they need a remote pass.
  useEffect(() => {
    void getCurrentPosition(FRESH_POSITION_OPTIONS, { syncToBackend: false, maxAgeMs: TimeMs.MINUTE })
  }, [getCurrentPosition])
  const distance = useDistanceKm(mrlGym!.location)
  const remotePassRequired = needsRemotePass(distance)
  const deadline = getAnswerDeadline(lobby)
  const secondsRemaining = useMemo(() => getSecondsLeft(deadline), [deadline])

  const track = (action: string, answer?: object) =>
    void trackClientTeamUpAction(action, {
      distance: distance ?? 0,
      dropId,
      remotePassRequired,
      timeQueueing: getTimeQueueing(status.queueingSince),
      ...answer,
    })
  const trackAnswer = (action: string) =>
    track(action, { secondsRemaining, hostUserId: findHost(lobby)?.userId ?? '' })

  const isLeaving = useRef(false)
  const leave = async () => {
    // A second request would decline the next offer, unseen.
    if (isLeaving.current) return
    isLeaving.current = true
    await leaveLobby('JoinerRaidFound')
    isLeaving.current = false
  }
  const decline = () => {
    void leave()
    trackAnswer('TeamUpV2JoinerPassMatch')
  }
  const isJoining = useRef(false)
  const join = async () => {
    // Further requests would hold up the one to leave, and the raid could begin before that.
    if (isJoining.current) return
    isJoining.current = true
    try {
      if (!(await isEligible('canJoinTeamUp'))) return leave()
      trackAnswer('TeamUpV2JoinerSendRequestToJoin')
      await attempt('JoinRaidLobbyMutation.commit', () => JoinRaidLobbyMutation.commit(environment, lobby.id))
    } finally {
      isJoining.current = false
    }
  }
  return (
    <TeamUpScreen step={2}>
      {distance !== undefined && <OnMount onMount={() => track('TeamUpV2JoinerLoadRaidFound')} />}
      <BaseRaidCardWithInfoView mrlGym={mrlGym!}>
        <RaidCardContent
          title={t('WE_FOUND_A_RAID_GROUP_FOR_YOU')}
          text={
            <>
              {t(
                'YOU_MUST_BE_FRIENDS_WITH_THE_HOST_TO_JOIN_IF_THE_HOST_ACCEPTS_YOUR_REQUEST_YOULL_BECOME_FRIENDS',
              )}{' '}
              <UILink href={EXTERNAL_LINKS.PROFILE_VISIBILITY_HELP_URL}>{t('LEARN_MORE')}</UILink>
            </>
          }
          buttons={
            <>
              {/* Neither button waits for a response that is on its way, as people may change their mind. */}
              <UIButton
                onClick={() =>
                  join().catch((error) => logError('isEligible', 'join', 'JoinerRaidMatch', error))
                }
              >
                {t('SEND_REQUEST_TO_JOIN')}
              </UIButton>
              <div className={styles.foot}>
                <UIButton fill="clear" onClick={decline}>
                  {t('DECLINE')}
                </UIButton>
                {secondsRemaining > 0 && (
                  <CountdownRing deadline={deadline} onFinish={refetchMrlRaidLobbyStatus} />
                )}
              </div>
            </>
          }
        >
          {remotePassRequired && <RemotePassNote />}
        </RaidCardContent>
      </BaseRaidCardWithInfoView>
    </TeamUpScreen>
  )
}
