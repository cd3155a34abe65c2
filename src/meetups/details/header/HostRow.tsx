import { type ClubRoles, getClubRoleColor } from '@/clubs/roles/clubRoles'
import { useTranslation } from '@/core/i18n/useTranslation'
import type { UserBadges } from '@/ui/badges/communityRoles'
import { UserCommunityBadge } from '@/ui/badges/UserCommunityBadge'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIAvatarIndicator } from '@/ui/people/UIAvatarIndicator'
import { useUserProfileDialog } from '@/ui/people/UserProfileDialogContext'
import { DetailRow } from './DetailRow'

export interface MeetupHost {
  readonly id: string
  readonly displayName?: string | null
  readonly avatarUrl?: string | null
  readonly badges?: UserBadges
  /** The host's roles in the meetup's group. */
  readonly clubRoles?: ClubRoles
}

interface Props {
  host: MeetupHost
  /** The code of the group's game, for the host's community badge. */
  game?: string | null
}

export function HostRow({ host, game }: Props) {
  const { t } = useTranslation()
  const { viewUser } = useUserProfileDialog()
  const { id, displayName, avatarUrl, badges, clubRoles } = host
  const avatar = (
    <UIAvatarIndicator
      size={32}
      placement="top-left"
      renderIndicator={() => <UserCommunityBadge badges={badges} game={game} size="normal" />}
    >
      <UIAvatar name={displayName} avatarUrl={avatarUrl} size={32} />
    </UIAvatarIndicator>
  )
  return (
    <DetailRow
      avatar={avatar}
      label={t('HOST')}
      color={getClubRoleColor(clubRoles)}
      onClick={() => viewUser(id)}
    >
      {displayName}
    </DetailRow>
  )
}
