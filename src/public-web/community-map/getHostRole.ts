import { BadgeAlias } from '@/ui/badges/BadgeAlias'
import { BadgeGrant } from '@/ui/badges/BadgeGrant'

/** The role in which somebody hosts a meetup. If it has the marks of both, the leader takes precedence. */
export function getHostRole(badgeGrants: readonly string[]) {
  if (badgeGrants.includes(BadgeGrant.MARKED_CL_EVENT)) return BadgeAlias.COMMUNITY_LEADER
  if (badgeGrants.includes(BadgeGrant.MARKED_CA_EVENT)) return BadgeAlias.MRL_COMMUNITY_AMBASSADOR
}
