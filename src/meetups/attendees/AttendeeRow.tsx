import { graphql } from 'react-relay'
import type { AttendeeRow_user$key } from '@/__generated__/AttendeeRow_user.graphql'
import { getClubRoleColor } from '@/clubs/roles/clubRoles'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UserCommunityBadge } from '@/ui/badges/UserCommunityBadge'
import { PictureRow } from '@/ui/lists/PictureRow'
import { ReportContext } from '@/ui/people/ReportContext'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { useUserProfileDialog } from '@/ui/people/UserProfileDialogContext'
import { UIText } from '@/ui/text/UIText'
import styles from './AttendeeRow.module.css'

interface Props {
  user: AttendeeRow_user$key
  /** The code of the group's game, for which the person may have a community badge. */
  game?: string | null
}

/** A guest of the meetup. The name is in the colour of their role in the group. */
export function AttendeeRow({ game, ...props }: Props) {
  const { viewUser } = useUserProfileDialog()
  const { id, username, displayName, avatarUrl, badges, clubRoles } = useFragmentData(
    graphql`
      fragment AttendeeRow_user on User
      @argumentDefinitions(clubId: { type: "ID" }, hasClubId: { type: "Boolean", defaultValue: false }) {
        id
        username
        displayName
        avatarUrl
        badges {
          badgeType
          alias
        }
        clubRoles(clubId: $clubId) @include(if: $hasClubId) {
          id
          name
        }
      }
    `,
    props.user,
  )
  return (
    <PictureRow
      picture={
        <div className={styles.picture}>
          <UIAvatar avatarUrl={avatarUrl} name={displayName} size={56} allowRandomBgColor />
          <UserCommunityBadge badges={badges} game={game} overflow="top-left-user-56" />
        </div>
      }
      name={
        <UIText weight="bold" color="dark" style={{ color: getClubRoleColor(clubRoles) }}>
          {displayName}
        </UIText>
      }
      details={username && `@${username}`}
      onClick={() => viewUser(id, ReportContext.EVENT_ATTENDEE_LIST)}
    />
  )
}
