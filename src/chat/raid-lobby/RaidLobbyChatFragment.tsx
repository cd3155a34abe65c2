import { debounce } from 'es-toolkit'
import exit from 'ionicons/svg/exit-outline.svg?raw'
import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { RaidLobbyChatFragment_ephemeralChat$key } from '@/__generated__/RaidLobbyChatFragment_ephemeralChat.graphql'
import type { RaidLobbyChatFragment_me$key } from '@/__generated__/RaidLobbyChatFragment_me.graphql'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { usePushHandler } from '@/core/realtime/PushGatewayContext'
import { logError } from '@/core/reporting/logError'
import { TimeMs } from '@/core/time/TimeMs'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { fetchLobbyStatus } from '@/raids/team-up/status/fetchLobbyStatus'
import { findHost } from '@/raids/team-up/status/TeamUpFragment'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useDialog } from '@/ui/dialogs/useDialog'
import { ReportContext } from '@/ui/people/ReportContext'
import { EphemeralChatView } from '../places/EphemeralChatView'
import HostInstructionDialog from './HostInstructionDialog'
import MatchmakingHelpDialog from './MatchmakingHelpDialog'
import { RaidChatMessage } from './RaidChatMessage'
import { RaidDetailsDialog } from './RaidDetailsDialog'
import { RaidOverDialog } from './RaidOverDialog'
import { useLeavingRaid } from './useLeavingRaid'

/** Whoever opens the chat later finds nobody there any more. */
const CHAT_OPEN_MS = 15 * TimeMs.MINUTE

interface Props {
  me: RaidLobbyChatFragment_me$key
  ephemeralChat: RaidLobbyChatFragment_ephemeralChat$key
}

/** The chat of the people who play a raid together. */
export function RaidLobbyChatFragment(props: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const refresh = useRefresh()
  const { hasSeen } = useUserInteraction()
  const { trackClientTeamUpAction } = useAnalytics()
  const me = useFragmentData(
    graphql`
      fragment RaidLobbyChatFragment_me on User {
        id
        currentEphemeralChat {
          id
        }
        mrlRaidLobbyStatus {
          queueingSince
          lobby {
            id
            statusTimestamp
            members {
              id
              userId
              hostStatus
              ...HostInstructionDialog_mrlRaidLobbyMember
            }
            mapObject {
              id
              mrlGym {
                deepLinkUrl
                raid {
                  bossName
                }
                ...RaidDetailsDialog_mrlGym
              }
            }
          }
        }
        ...EphemeralChatView_me
      }
    `,
    props.me,
  )
  const chat = useFragmentData(
    graphql`
      fragment RaidLobbyChatFragment_ephemeralChat on EphemeralChat {
        id
        topicId
        members {
          id
        }
        ...EphemeralChatView_ephemeralChat
      }
    `,
    props.ephemeralChat,
  )
  const { queueingSince, lobby } = me.mrlRaidLobbyStatus ?? {}
  const gym = lobby?.mapObject?.mrlGym
  // Whoever leaves has no lobby any more while the drawer closes.
  const [bossName] = useState(gym?.raid?.bossName)
  const hostId = findHost(lobby)?.userId
  const isHost = hostId === me.id

  const facts = {
    isHost,
    dropId: lobby?.mapObject?.id ?? '',
    lobbyId: lobby?.id ?? '',
    ephemeralChatId: chat.id,
    userIds: chat.members.map(({ id }) => id),
  }
  const { leave, findAnotherRaid, isLeaving } = useLeavingRaid({
    lobbyId: facts.lobbyId,
    currentChatId: me.currentEphemeralChat?.id ?? '',
    onLeave: () => void trackClientTeamUpAction('TeamUpV2LeaveRaidChat', facts),
  })

  const leaving = useDialog((_, controls) => (
    <UIDialog {...controls} type="floating-center">
      <ConfirmationDialogView
        title={t('ARE_YOU_SURE_YOU_WANT_TO_LEAVE_THE_RAID_GROUP')}
        onCancel={controls.close}
        onConfirm={leave}
        confirmBtnText={t('LEAVE_GROUP')}
        confirmBtnColor="primary"
      />
    </UIDialog>
  ))
  const ways = { findAnotherRaid, leave }
  const hostLeft = useDialog((_, controls) => (
    <RaidOverDialog {...controls} {...ways} title={t('THE_HOST_HAS_LEFT')} />
  ))
  const closed = useDialog((_, controls) => (
    <RaidOverDialog {...controls} {...ways} title={t('RAID_CHAT_HAS_CLOSED')} />
  ))
  const details = useDialog((_, controls) => gym && <RaidDetailsDialog {...controls} mrlGym={gym} />)
  const help = useDialog((_, controls) => <MatchmakingHelpDialog {...controls} />)
  const showHelp = () => {
    void trackClientTeamUpAction('TeamUpV2JoinerHelpClick')
    help.open()
  }

  const [showsTutorial] = useState(
    () => isHost && !hasSeen(InteractionHistoryKey.DONT_SHOW_TEAM_UP_HOST_INSTRUCTION_DIALOG),
  )
  const [isTutorialOpen, setIsTutorialOpen] = useState(showsTutorial)
  const [isInvitationOpen, setIsInvitationOpen] = useState(false)
  const inviting = {
    members: lobby?.members.filter(({ userId }) => userId !== me.id) ?? [],
    deepLinkUrl: gym?.deepLinkUrl ?? '',
    dropId: facts.dropId,
  }

  const begin = useEffectEvent(() => {
    const timeQueueing = queueingSince ? (Date.now() - toDeviceTime(queueingSince)) / TimeMs.SECOND : null
    void trackClientTeamUpAction('TeamUpV2JoinRaidChat', { ...facts, timeQueueing })
    if (!hostId) hostLeft.open()
    if (lobby && Date.now() - toDeviceTime(lobby.statusTimestamp) >= CHAT_OPEN_MS) closed.open()
  })
  useEffect(() => begin(), [])

  const checkHost = useEffectEvent(async () => {
    if (hostLeft.isOpen) return
    try {
      const { lobby } = await fetchLobbyStatus(environment)
      if (!findHost(lobby) && !isLeaving.current) hostLeft.open()
    } catch (error) {
      logError('fetchLobbyStatus', 'checkHost', 'RaidLobbyChatFragment', error)
    }
  })
  const checkHostSoon = useMemo(() => debounce(() => checkHost(), TimeMs.SECOND), [])
  useEffect(() => checkHostSoon.cancel, [checkHostSoon])
  usePushHandler(chat.topicId, 'MISSED_PUSHES', checkHostSoon)

  return (
    <>
      <EphemeralChatView
        me={me}
        ephemeralChat={chat}
        title={bossName}
        renderHeaderStart={() => (
          <UIIconButton
            icon={exit}
            size={24}
            color="dark"
            aria-label={t('LEAVE_GROUP')}
            onClick={() => leaving.open()}
          />
        )}
        players={{ headerTitle: t('RAID_GROUP'), showRefreshButton: true }}
        options={{
          viewAllPlayersOptionLabel: t('VIEW_RAID_GROUP'),
          onClickViewRaidDetails: gym ? details.open : undefined,
          onClickNeedRaidMatchmakingHelp: isHost ? undefined : showHelp,
          onClickHowToInviteTrainers: isHost ? () => setIsInvitationOpen(true) : undefined,
          onClickLeaveChat: leaving.open,
        }}
        onRemoved={() => !isLeaving.current && void refresh()}
        onMemberLeave={checkHostSoon}
        reportContext={ReportContext.RAID_LOBBY_CHAT}
        initialStateMessage={`${t('SAY_HI')} 👋`}
        readOnly={<RaidChatMessage />}
        raidLobbyHostUserId={hostId}
      />
      {isHost && showsTutorial && (
        <HostInstructionDialog {...inviting} isOpen={isTutorialOpen} close={() => setIsTutorialOpen(false)} />
      )}
      {isHost && (
        <HostInstructionDialog
          {...inviting}
          isOpen={isInvitationOpen}
          close={() => setIsInvitationOpen(false)}
          showDontShowAgainCheckbox={false}
        />
      )}
      {leaving.dialog}
      {hostLeft.dialog}
      {details.dialog}
      {help.dialog}
      {closed.dialog}
    </>
  )
}
