import exit from 'ionicons/svg/exit-outline.svg?raw'
import { useState } from 'react'
import { graphql } from 'react-relay'
import type { EphemeralChatHeader_ephemeralChat$key } from '@/__generated__/EphemeralChatHeader_ephemeralChat.graphql'
import type { RaidLobbyChatHeader_me$key } from '@/__generated__/RaidLobbyChatHeader_me.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { findHost } from '@/raids/team-up/status/TeamUpFragment'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useDialog } from '@/ui/dialogs/useDialog'
import { ReportContext } from '@/ui/people/ReportContext'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { EphemeralChatHeader } from '../places/EphemeralChatHeader'
import { HostInstructions } from './HostInstructions'
import MatchmakingHelpDialog from './MatchmakingHelpDialog'
import { RaidDetailsDialog } from './RaidDetailsDialog'
import styles from './RaidLobbyChatHeader.module.css'

interface Props {
  me: RaidLobbyChatHeader_me$key
  ephemeralChat: EphemeralChatHeader_ephemeralChat$key
  /** Whether the chat was already closed when the person came. */
  hasClosed: boolean
  leave: () => Promise<unknown>
}

/** Names the boss, and leads to the raid, its players, help and the way out. */
export function RaidLobbyChatHeader({ ephemeralChat, hasClosed, leave, ...props }: Props) {
  const { t } = useTranslation()
  const { trackClientTeamUpAction } = useAnalytics()
  const { isUserBlocked } = useBlockedUsers()
  const me = useFragmentData(
    graphql`
      fragment RaidLobbyChatHeader_me on User {
        id
        mrlRaidLobbyStatus {
          lobby {
            id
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
      }
    `,
    props.me,
  )
  const lobby = me.mrlRaidLobbyStatus?.lobby
  const gym = lobby?.mapObject?.mrlGym
  // Somebody who leaves no longer has a lobby while the drawer closes.
  const [bossName] = useState(gym?.raid?.bossName)
  const hostId = findHost(lobby)?.userId
  const isHost = hostId === me.id
  const others = lobby?.members.filter(({ userId }) => userId !== me.id && !isUserBlocked(userId)) ?? []

  const leaving = useDialog((_, controls) => (
    <UIDialog {...controls} type="floating-center" contentClassName={styles.dialog}>
      <ConfirmationDialogView
        title={t('ARE_YOU_SURE_YOU_WANT_TO_LEAVE_THE_RAID_GROUP')}
        onCancel={controls.close}
        onConfirm={leave}
        confirmBtnText={t('LEAVE_GROUP')}
        confirmBtnColor="primary"
      />
    </UIDialog>
  ))
  const details = useDialog((_, controls) => gym && <RaidDetailsDialog {...controls} mrlGym={gym} />)
  const help = useDialog((_, controls) => <MatchmakingHelpDialog {...controls} />)
  const showHelp = () => {
    void trackClientTeamUpAction('TeamUpV2JoinerHelpClick')
    help.open()
  }
  const [showsInstructions, setShowsInstructions] = useState(false)
  return (
    <>
      <EphemeralChatHeader
        ephemeralChat={ephemeralChat}
        title={bossName}
        renderStart={() => (
          <UIIconButton
            icon={exit}
            size={24}
            color="dark"
            aria-label={t('LEAVE_GROUP')}
            onClick={() => leaving.open()}
          />
        )}
        players={{
          headerTitle: t('RAID_GROUP'),
          showRefreshButton: true,
          reportContext: ReportContext.RAID_LOBBY_CHAT,
          raidLobbyHostUserId: hostId,
        }}
        options={{
          viewAllPlayersOptionLabel: t('VIEW_RAID_GROUP'),
          onClickViewRaidDetails: gym ? details.open : undefined,
          onClickNeedRaidMatchmakingHelp: isHost ? undefined : showHelp,
          onClickHowToInviteTrainers: isHost && others.length ? () => setShowsInstructions(true) : undefined,
          onClickLeaveChat: leaving.open,
        }}
      />
      {isHost && (
        <HostInstructions
          members={others}
          deepLinkUrl={gym?.deepLinkUrl ?? ''}
          dropId={lobby!.mapObject?.id ?? ''}
          hasClosed={hasClosed}
          isOpen={showsInstructions}
          close={() => setShowsInstructions(false)}
        />
      )}
      {leaving.dialog}
      {details.dialog}
      {help.dialog}
    </>
  )
}
