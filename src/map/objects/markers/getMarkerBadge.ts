import { BadgeAlias } from '@/ui/badges/BadgeAlias'
import type { CommunityRoles } from '@/ui/badges/communityRoles'

/** The badge of the first role under which a group or a meetup is run. */
export function getMarkerBadge({
  isMrlCL,
  isMrlCA,
  isPlayMorlet,
  isGrimhCA,
}: CommunityRoles): BadgeAlias | undefined {
  if (isMrlCL) return BadgeAlias.COMMUNITY_LEADER
  if (isMrlCA) return BadgeAlias.MRL_COMMUNITY_AMBASSADOR
  if (isPlayMorlet) return BadgeAlias.PLAY_MORLET
  if (isGrimhCA) return BadgeAlias.GRIMH_COMMUNITY_AMBASSADOR
}
