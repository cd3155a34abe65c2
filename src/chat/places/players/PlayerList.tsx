import { useTranslation } from '@/core/i18n/useTranslation'
import { ListNote } from '@/ui/lists/ListNote'
import { FlareMark } from '@/ui/people/FlareMark'
import type { Person } from '@/ui/people/PeopleContext'
import type { ReportContext } from '@/ui/people/ReportContext'
import { UserList } from '@/ui/people/UserList'
import { useUserProfileDialog } from '@/ui/people/UserProfileDialogContext'
import { usePersonName } from '@/ui/people/usePersonName'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { useFriendUpdates } from '@/users/friends/useFriendUpdates'
import { HostName } from '../../core/row/HostName'
import { type Friendship, PlayerActions } from './PlayerActions'

interface Member extends Person, Friendship {
  readonly id: string
  readonly avatarUrl?: string | null
}

interface Props {
  members: readonly Member[]
  myUserId: string | undefined
  reportContext: ReportContext
  userIdsWithBeacons?: readonly string[]
  raidLobbyHostUserId?: string
  /** Shown if an invitation to be friends fails for no known reason. */
  inviteError: string
}

/** The players in a chat. Blocked people are left out. */
export function PlayerList({
  members,
  myUserId,
  reportContext,
  userIdsWithBeacons = [],
  raidLobbyHostUserId,
  inviteError,
}: Props) {
  const { t } = useTranslation()
  const getName = usePersonName()
  const { viewUser } = useUserProfileDialog()
  const { isUserBlocked, hasUserBlockedMe } = useBlockedUsers()
  useFriendUpdates()

  const players = members
    .filter(({ id }) => !isUserBlocked(id) && !hasUserBlockedMe(id))
    .map((member) => ({
      ...member,
      name: getName(member),
      details: member.username && `@${member.username}`,
      hasFlareOnPoi: userIdsWithBeacons.includes(member.id),
      isRaidLobbyHost: member.id === raidLobbyHostUserId,
    }))
  return (
    <>
      <div role="status">{players.length === 0 && <ListNote>{t('NO_PLAYERS_IN_CHAT')}</ListNote>}</div>
      <UserList
        users={players}
        avatarStyle="circle"
        avatarSize={56}
        renderAvatarAdornment={({ hasFlareOnPoi }) => hasFlareOnPoi && <FlareMark />}
        renderUserListName={({ isRaidLobbyHost, name }) =>
          isRaidLobbyHost ? <HostName name={name} /> : undefined
        }
        renderEndAdornment={(player) =>
          player.id !== myUserId && <PlayerActions {...player} inviteError={inviteError} />
        }
        onClickUser={({ id, hasFlareOnPoi }) =>
          viewUser(id, reportContext, hasFlareOnPoi ? { renderAvatarAdornment: () => <FlareMark /> } : {})
        }
      />
    </>
  )
}
