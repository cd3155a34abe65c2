import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { UISpacer } from '../text/UISpacer'
import type { BadgeProps } from './BadgeProps'
import styles from './badges.module.css'
import { CommunityRoleBadge } from './CommunityRoleBadge'
import { type BadgeGrants, getClubCommunityRoles, getEventCommunityRoles } from './communityRoles'

interface Props extends Omit<BadgeProps, 'className'> {
  entityType: 'event' | 'group'
  badgeGrants: BadgeGrants
  /** The gap in px after a group's badge. */
  spacerWidth?: number
}

/** The badge of the role under which a meetup or a group is run. */
export function CommunityHostBadgeIcon({ entityType, badgeGrants, spacerWidth, ...badge }: Props) {
  const { hasFeatureFlag } = useFeatureFlags()
  if (entityType === 'event') {
    // Meetups show organised play somewhere else.
    const roles = { ...getEventCommunityRoles(hasFeatureFlag, badgeGrants), isPlayMorlet: false }
    return <CommunityRoleBadge {...badge} roles={roles} />
  }
  const roles = getClubCommunityRoles(hasFeatureFlag, badgeGrants)
  if (!Object.values(roles).includes(true)) return null
  return (
    <div className={styles.row}>
      <CommunityRoleBadge {...badge} roles={roles} />
      <UISpacer w={spacerWidth} />
    </div>
  )
}
