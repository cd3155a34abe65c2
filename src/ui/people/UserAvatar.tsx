import type { MouseEvent, ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { BadgeAlias } from '../badges/BadgeAlias'
import { CommunityBadgeIcon } from '../badges/CommunityBadgeIcon'
import { GrimhAmbassadorBadgeIcon } from '../badges/GrimhAmbassadorBadgeIcon'
import { classNames } from '../classNames'
import { UIClickable } from '../menus/UIClickable'
import { AvatarCorner, type AvatarPlacement } from './AvatarCorner'
import type { ReportContext } from './ReportContext'
import { DEFAULT_AVATAR_SIZE, type UIAvatarProps } from './UIAvatar'
import { UIAvatarWithIndicator } from './UIAvatarWithIndicator'
import styles from './UserAvatar.module.css'
import { useUserProfileDialog } from './UserProfileDialogContext'

export interface UserAvatarProps extends UIAvatarProps {
  /** The person whose profile a tap opens. Without it, a tap calls `onClick` and reaches the elements around. */
  userId?: string | null
  /** Tells moderation where the person was met. */
  reportContext?: ReportContext
  /** The badge to draw on a round avatar, see `getCommunityBadgeAlias`. */
  attachedAlias?: BadgeAlias | null
  userBadgePlacement?: AvatarPlacement
  /** "online" and "offline" show as a dot. */
  presenceStatus?: string | null
  /** The diameter of that dot in px. */
  sizeOverride?: number
  renderPresenceOnBottom?: boolean
  /** Shown over the avatar, where it has to position itself. A tap on it counts as one on the avatar. */
  children?: ReactNode
}

function renderBadge(alias: BadgeAlias, avatarSize: number) {
  const look = { variant: 'stroke', size: avatarSize > 48 ? 'large' : 'normal' } as const
  if (alias === BadgeAlias.PLAY_MORLET) return null
  if (alias === BadgeAlias.GRIMH_COMMUNITY_AMBASSADOR) return <GrimhAmbassadorBadgeIcon {...look} />
  return <CommunityBadgeIcon {...look} alias={alias} />
}

/** A person as a small picture that opens their profile. */
export function UserAvatar({
  userId,
  reportContext,
  onClick,
  attachedAlias,
  userBadgePlacement = 'top-left',
  presenceStatus,
  sizeOverride,
  renderPresenceOnBottom = false,
  size = DEFAULT_AVATAR_SIZE,
  children,
  ...avatar
}: UserAvatarProps) {
  const { t } = useTranslation()
  const { viewUser } = useUserProfileDialog()
  const dotSize = sizeOverride || 0.2 * size

  const tap = (event: MouseEvent<HTMLDivElement>) => {
    onClick?.(event)
    if (!userId) return
    viewUser(userId, reportContext)
    // The tap must not reach a row or link around the avatar.
    event.preventDefault()
    event.stopPropagation()
  }
  const button = (userId || onClick) && { onClick: tap, 'aria-label': avatar.name || t('PROFILE') }

  return (
    <UIClickable {...button} className={styles.person} style={{ width: size }}>
      <UIAvatarWithIndicator
        {...avatar}
        size={size}
        placement={userBadgePlacement}
        renderIndicator={attachedAlias ? () => renderBadge(attachedAlias, size) : undefined}
      />
      {(presenceStatus === 'online' || presenceStatus === 'offline') && (
        <AvatarCorner placement={renderPresenceOnBottom ? 'bottom-right' : 'top-right'}>
          <span
            className={classNames(styles.presence, styles[presenceStatus])}
            style={{ width: dotSize, height: dotSize }}
          />
        </AvatarCorner>
      )}
      {children}
    </UIClickable>
  )
}
