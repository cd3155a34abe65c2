import type { BadgeAlias } from '../badges/BadgeAlias'
import { type Person, usePeople } from './PeopleContext'
import type { ReportContext } from './ReportContext'
import { UIAvatar, type UIAvatarProps } from './UIAvatar'
import { UserAvatar } from './UserAvatar'
import { usePersonName } from './usePersonName'

export interface PersonAvatarProps extends Pick<UIAvatarProps, 'size' | 'avatarStyle'> {
  person: Person
  /** A tap opens the person's profile. */
  opensProfile?: boolean
  /** Tells moderation where the person was met. */
  reportContext?: ReportContext
  /** The badge to draw on the picture, see `getCommunityBadgeAlias`. */
  attachedAlias?: BadgeAlias | null
}

/** Somebody's picture, or the character that a game draws for them. */
export function PersonAvatar(props: PersonAvatarProps) {
  const { Avatar = OwnAvatar } = usePeople()
  return <Avatar {...props} />
}

/** The picture that somebody has chosen in the app. */
function OwnAvatar({
  person,
  opensProfile = false,
  reportContext,
  attachedAlias,
  ...look
}: PersonAvatarProps) {
  const name = usePersonName()(person)
  const picture = { ...look, avatarUrl: person.avatarUrl, name, allowRandomBgColor: true }
  const userId = opensProfile ? person.id : undefined
  if (!userId && !attachedAlias) return <UIAvatar {...picture} />
  return (
    <UserAvatar {...picture} userId={userId} reportContext={reportContext} attachedAlias={attachedAlias} />
  )
}
