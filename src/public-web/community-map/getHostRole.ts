import { BadgeAlias } from '@/ui/badges/BadgeAlias'
import { BadgeGrant } from '@/ui/badges/BadgeGrant'

/** Under which role a meetup is held. With the marks of both, the leader counts. */
export function getHostRole(badgeGrants: readonly string[]) {
  if (badgeGrants.includes(BadgeGrant.MARKED_CL_EVENT)) return BadgeAlias.COMMUNITY_LEADER
  if (badgeGrants.includes(BadgeGrant.MARKED_CA_EVENT)) return BadgeAlias.MRL_COMMUNITY_AMBASSADOR
}
