import people from 'ionicons/svg/people.svg?raw'
import { CommunityHostBadgeIcon } from '../badges/CommunityHostBadgeIcon'
import type { BadgeGrants } from '../badges/communityRoles'
import { classNames } from '../classNames'
import { UIIcon } from '../text/UIIcon'
import styles from './GroupAvatar.module.css'
import { UIAvatar, type UIAvatarProps } from './UIAvatar'

interface Props extends Pick<UIAvatarProps, 'name' | 'onClick' | 'className'> {
  imageUrl?: string | null
  badgeGrants?: BadgeGrants
  /** In px. */
  size?: number
}

/** `UIAvatar` draws the letter at 0.4 of this font size, which makes it half as high as the avatar. */
const getLook = (size: number) => ({
  borderRadius: size / 3,
  fontSize: size * 1.25,
  backgroundColor: 'var(--color-slate-400)',
})

/** A club as a small picture, with the badge of the role under which it is run. */
export const GroupAvatar = ({ name, imageUrl, badgeGrants, size = 48, onClick, className }: Props) => (
  <div className={classNames(styles.group, className)}>
    <UIAvatar
      name={name}
      avatarUrl={imageUrl}
      size={size}
      style={getLook(size)}
      avatarContent={name || imageUrl ? undefined : <UIIcon icon={people} size={size} color="white" />}
      onClick={onClick}
    />
    <CommunityHostBadgeIcon
      entityType="group"
      badgeGrants={badgeGrants}
      variant="stroke"
      size="large"
      overflow="top-left"
    />
  </div>
)
