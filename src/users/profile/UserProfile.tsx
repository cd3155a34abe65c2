import { graphql } from 'react-relay'
import type { UserProfile_user$key } from '@/__generated__/UserProfile_user.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UserCommunityBadge } from '@/ui/badges/UserCommunityBadge'
import { AvatarCorner } from '@/ui/people/AvatarCorner'
import { ProfileHeader } from '@/ui/people/ProfileHeader'
import type { ReportContext } from '@/ui/people/ReportContext'
import { type UserProfileOptions, useUserProfileDialog } from '@/ui/people/UserProfileDialogContext'
import { useFriendUpdates } from '../friends/useFriendUpdates'
import GameProfilesList from '../game-profiles/GameProfilesList'
import { getVisibleGameProfiles } from '../game-profiles/gameProfileItems'
import { useGameProfiles } from '../game-profiles/useGameProfiles'
import { InviteToGroupRow } from './InviteToGroupRow'
import { RelationPill } from './RelationPill'
import styles from './UserProfile.module.css'
import { UserProfileActions } from './UserProfileActions'
import { UserProfileOverflowMenu } from './UserProfileOverflowMenu'

interface Props {
  user: UserProfile_user$key
  myUserId: string
  reportContext?: ReportContext
  options?: UserProfileOptions
}

/** Who somebody is, whether they are a friend, and what to do next. The person's own profile only has the first. */
export function UserProfile({ myUserId, reportContext, options, ...props }: Props) {
  useFriendUpdates()
  const user = useFragmentData(
    graphql`
      fragment UserProfile_user on User @argumentDefinitions(impersonateAppId: { type: "Boolean" }) {
        id
        username
        displayName
        avatarUrl
        isBlocked
        isMyFriend
        hasPendingFriendInviteFromMe(impersonateAppId: $impersonateAppId)
        badges {
          badgeType
          alias
        }
        ...useGameProfiles_user
      }
    `,
    props.user,
  )
  const { isBlocked, badges } = user
  const { disableInviteToClubs } = useUserProfileDialog().parentOptions ?? {}
  const isSelf = user.id === myUserId
  const gameProfiles = useGameProfiles(user)
  const games = isBlocked ? [] : getVisibleGameProfiles(gameProfiles, user.isMyFriend)

  return (
    <div className={styles.profile}>
      <ProfileHeader
        avatarUrl={user.avatarUrl}
        displayName={user.displayName}
        username={user.username}
        renderAvatarAdornment={() => (
          <>
            <AvatarCorner placement="top-left">
              <UserCommunityBadge badges={badges} />
            </AvatarCorner>
            {options?.renderAvatarAdornment?.()}
          </>
        )}
      />
      {!isSelf && (
        <>
          <UserProfileOverflowMenu user={user} reportContext={reportContext} />
          <RelationPill {...user} />
          {!isBlocked && (
            <UserProfileActions user={user} myUserId={myUserId} onClickMessage={options?.onClickMessage} />
          )}
        </>
      )}
      {games.length > 0 && (
        <div className={styles.games}>
          <GameProfilesList userAppItems={games} badges={badges} />
        </div>
      )}
      {!isSelf && !isBlocked && !disableInviteToClubs && <InviteToGroupRow />}
      {options?.renderEnd?.()}
    </div>
  )
}
