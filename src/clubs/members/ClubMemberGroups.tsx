import { groupBy } from 'es-toolkit'
import type { ClubMembers_club$data } from '@/__generated__/ClubMembers_club.graphql'
import type { ClubMembers_me$data } from '@/__generated__/ClubMembers_me.graphql'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UserCommunityBadge } from '@/ui/badges/UserCommunityBadge'
import { useDialog } from '@/ui/dialogs/useDialog'
import { ListNote } from '@/ui/lists/ListNote'
import { UserList } from '@/ui/people/UserList'
import { usePersonName } from '@/ui/people/usePersonName'
import { UIText } from '@/ui/text/UIText'
import { useClubUpdates } from '../group/useClubUpdates'
import { ClubRoleName, getClubRoleColor, getHighestClubRole } from '../roles/clubRoles'
import { ClubMemberActionDrawer } from './ClubMemberActionDrawer'
import styles from './ClubMemberGroups.module.css'
import type { ClubMember } from './ClubMembersConnectionLoader'

/** Members found by a search come without their rank. */
export type ListedMember = Omit<ClubMember, 'clubRank' | ' $fragmentType'> &
  Partial<Pick<ClubMember, 'clubRank'>>

/** In the order in which they are shown. */
const HEADINGS: [ReturnType<typeof getHighestClubRole>, TextKey][] = [
  [ClubRoleName.OWNER, 'OWNER'],
  [ClubRoleName.ADMIN, 'ADMIN'],
  [ClubRoleName.CHAT_MODERATOR, 'CHAT_MODERATOR'],
  ['Member', 'MEMBERS'],
]

interface Props {
  me: ClubMembers_me$data
  club: ClubMembers_club$data
  members: readonly ListedMember[]
}

/** Members under the names of their highest roles. A tap on one shows what can be done with them. */
export function ClubMemberGroups({ me, club, members }: Props) {
  const { t } = useTranslation()
  const getName = usePersonName()
  useClubUpdates(club.topicId)
  const actions = useDialog((tapped: ListedMember, controls) => (
    <ClubMemberActionDrawer
      {...controls}
      me={me}
      club={club}
      // Their role may change while it is open, and somebody who has just been banned is no longer in the list.
      member={members.find(({ id }) => id === tapped.id) ?? tapped}
    />
  ))
  const groups = groupBy(members, ({ clubRoles }) => getHighestClubRole(clubRoles))
  const sections = HEADINGS.filter(([role]) => groups[role]).map(([role, heading]) => (
    <section key={role}>
      <h2 className={styles.heading}>
        <UIText variant="h4" weight="bold" color="medium">
          {t(heading)}
        </UIText>
      </h2>
      <UserList
        users={groups[role].map((member) => ({
          ...member,
          name: getName(member),
          details: member.username && `@${member.username}`,
        }))}
        avatarSize={56}
        avatarStyle="circle"
        renderAvatarAdornment={({ badges }) => (
          <UserCommunityBadge badges={badges} game={club.game} overflow="top-left-user-56" />
        )}
        renderUserListName={({ name, clubRoles }) => (
          <UIText weight="bold" color="dark" style={{ color: getClubRoleColor(clubRoles) }}>
            {name}
          </UIText>
        )}
        onClickUser={(member) => {
          if (member.id !== me.id || me.isSuperAdmin) actions.open(member)
        }}
      />
    </section>
  ))
  return (
    <>
      {sections.length ? sections : <ListNote>{t('NO_MEMBERS')}</ListNote>}
      {actions.dialog}
    </>
  )
}
