import { AmbassadorBadgeIcon } from './AmbassadorBadgeIcon'
import { BadgeAlias } from './BadgeAlias'
import type { BadgeProps } from './BadgeProps'
import { CommunityBadgeIcon } from './CommunityBadgeIcon'
import type { CommunityRoles } from './communityRoles'
import { GrimhAmbassadorBadgeIcon } from './GrimhAmbassadorBadgeIcon'

interface Props extends BadgeProps {
  roles: CommunityRoles
}

/** The badge of the first of these roles that is true. */
export function CommunityRoleBadge({ roles, ...badge }: Props) {
  if (roles.isMrlCL) return <CommunityBadgeIcon {...badge} alias={BadgeAlias.COMMUNITY_LEADER} />
  if (roles.isMrlCA) return <CommunityBadgeIcon {...badge} alias={BadgeAlias.MRL_COMMUNITY_AMBASSADOR} />
  if (roles.isPlayMorlet) return <AmbassadorBadgeIcon {...badge} />
  if (roles.isGrimhCA) return <GrimhAmbassadorBadgeIcon {...badge} />
  return null
}
