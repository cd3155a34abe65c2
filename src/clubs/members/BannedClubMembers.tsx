import { graphql } from 'react-relay'
import type { BannedClubMembers_club$key } from '@/__generated__/BannedClubMembers_club.graphql'
import type { BannedClubMembers_user$key } from '@/__generated__/BannedClubMembers_user.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { ListNote } from '@/ui/lists/ListNote'
import { UserList } from '@/ui/people/UserList'
import { usePersonName } from '@/ui/people/usePersonName'
import { useClubUpdates } from '../group/useClubUpdates'
import { useClubModerationControl } from '../moderation/useClubModerationControl'

interface Props {
  club: BannedClubMembers_club$key
  users: BannedClubMembers_user$key
}

/** The people whom a club has banned, each with a button to let them in again. */
export function BannedClubMembers(refs: Props) {
  const { t } = useTranslation()
  const getName = usePersonName()
  const club = useFragmentData(
    graphql`
      fragment BannedClubMembers_club on Club {
        topicId
        ...ClubModerationControl_club
      }
    `,
    refs.club,
  )
  const users = useFragmentData(
    graphql`
      fragment BannedClubMembers_user on User @relay(plural: true) {
        id
        username
        displayName
        avatarUrl
      }
    `,
    refs.users,
  )
  useClubUpdates(club.topicId)
  const { promptUnbanUser, dialog } = useClubModerationControl(club)
  return (
    <>
      {!users.length && <ListNote>{t('NO_BANNED_MEMBERS')}</ListNote>}
      <UserList
        users={users.map((user) => ({
          ...user,
          name: getName(user),
          // Somebody may have been banned for taking another member's name.
          details: user.username && `@${user.username}`,
        }))}
        avatarStyle="circle"
        renderEndAdornment={({ id, name }) => (
          <UIButton
            size="small"
            color="danger"
            aria-label={`${t('UNBAN')}, ${name}`}
            onClick={() => promptUnbanUser({ id, displayName: name })}
          >
            {t('UNBAN')}
          </UIButton>
        )}
      />
      {dialog}
    </>
  )
}
