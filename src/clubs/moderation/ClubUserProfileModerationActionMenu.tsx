import { useState } from 'react'
import { graphql } from 'react-relay'
import type { ClubUserProfileModerationActionMenu_club$key } from '@/__generated__/ClubUserProfileModerationActionMenu_club.graphql'
import type { ClubUserProfileModerationActionMenu_me$key } from '@/__generated__/ClubUserProfileModerationActionMenu_me.graphql'
import type { ClubUserProfileModerationActionMenu_user$key } from '@/__generated__/ClubUserProfileModerationActionMenu_user.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIMenuGroup } from '@/ui/menus/UIMenuGroup'
import { UIMenuItem } from '@/ui/menus/UIMenuItem'
import { usePersonName } from '@/ui/people/usePersonName'
import { useClubUpdates } from '../group/useClubUpdates'
import { ClubPermission } from '../roles/ClubPermission'
import { useClubPermissions } from '../roles/ClubPermissionsContext'
import { isClubAdmin, isClubChatModerator, outranksInClub } from '../roles/clubRoles'
import styles from './ClubUserProfileModerationActionMenu.module.css'
import { useClubModerationControl } from './useClubModerationControl'

interface Props {
  me: ClubUserProfileModerationActionMenu_me$key
  user: ClubUserProfileModerationActionMenu_user$key
  club: ClubUserProfileModerationActionMenu_club$key
}

/** In somebody's profile: the roles that they can get or lose in a club, and the ban from it. */
export function ClubUserProfileModerationActionMenu(refs: Props) {
  const { t } = useTranslation()
  const { hasPermission } = useClubPermissions()
  const getName = usePersonName()
  const me = useFragmentData(
    graphql`
      fragment ClubUserProfileModerationActionMenu_me on User @argumentDefinitions(clubId: { type: "ID!" }) {
        isSuperAdmin
        clubRank(clubId: $clubId)
      }
    `,
    refs.me,
  )
  const user = useFragmentData(
    graphql`
      fragment ClubUserProfileModerationActionMenu_user on User
      @argumentDefinitions(clubId: { type: "ID!" }) {
        id
        displayName
        username
        isMember(clubId: $clubId)
        clubRank(clubId: $clubId)
        clubRoles(clubId: $clubId) {
          name
        }
      }
    `,
    refs.user,
  )
  const club = useFragmentData(
    graphql`
      fragment ClubUserProfileModerationActionMenu_club on Club {
        name
        topicId
        ...ClubModerationControl_club
      }
    `,
    refs.club,
  )
  useClubUpdates(club.topicId)
  const moderation = useClubModerationControl(club)
  const [isBanned, setIsBanned] = useState(false)
  if (!outranksInClub(me, { clubRank: user.clubRank })) return null

  const isAdmin = isClubAdmin(user)
  const isChatModerator = isClubChatModerator(user)
  const canManageRoles = user.isMember && hasPermission(ClubPermission.MANAGE_ROLES)
  // People who have left can still be banned, or they would come back.
  const canBan = !isBanned && hasPermission(ClubPermission.MANAGE_BANS)
  const act = (prompt: typeof moderation.promptBanUser, onDone?: () => void) => () =>
    prompt({ id: user.id, displayName: getName(user) }, onDone)
  return (
    <div className={styles.menu}>
      {(canManageRoles || canBan) && (
        <UIMenuGroup label={club.name}>
          {canManageRoles && (
            <UIMenuItem
              hideEndAdornment
              name={t(isAdmin ? 'REMOVE_AS_ADMIN' : 'MAKE_ADMIN')}
              onClick={act(isAdmin ? moderation.promptRemoveAdmin : moderation.promptMakeAdmin)}
            />
          )}
          {canManageRoles && (
            <UIMenuItem
              hideEndAdornment
              name={t(isChatModerator ? 'REMOVE_AS_CHAT_MODERATOR' : 'MAKE_CHAT_MODERATOR')}
              onClick={act(
                isChatModerator ? moderation.promptRemoveChatModerator : moderation.promptMakeChatModerator,
              )}
            />
          )}
          {canBan && (
            <UIMenuItem
              hideEndAdornment
              name={t('BAN_FROM_GROUP')}
              onClick={act(moderation.promptBanUser, () => setIsBanned(true))}
            />
          )}
        </UIMenuGroup>
      )}
      {moderation.dialog}
    </div>
  )
}
