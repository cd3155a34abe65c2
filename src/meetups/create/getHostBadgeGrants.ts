import { GameCode } from '@/core/tables/GameCode'
import { BadgeAlias } from '@/ui/badges/BadgeAlias'
import { BadgeGrant } from '@/ui/badges/BadgeGrant'
import type { UserBadges } from '@/ui/badges/communityRoles'

const MARKS: Record<'MRL' | 'GRIMH', [BadgeAlias, BadgeGrant][]> = {
  MRL: [
    [BadgeAlias.MRL_COMMUNITY_AMBASSADOR, BadgeGrant.MARKED_CA_EVENT],
    [BadgeAlias.COMMUNITY_LEADER, BadgeGrant.MARKED_CL_EVENT],
    [BadgeAlias.PLAY_MORLET, BadgeGrant.MARKED_PLAY_MORLET_EVENT],
  ],
  GRIMH: [[BadgeAlias.GRIMH_COMMUNITY_AMBASSADOR, BadgeGrant.MARKED_GRIMH_CA_EVENT]],
}

/** The badge of a new meetup whose host holds it under their community programme. */
export function getHostBadgeGrants(badges: UserBadges, game: string | null | undefined): BadgeGrant[] {
  if (game !== GameCode.MRL && game !== GameCode.GRIMH) return []
  const mark = MARKS[game].find(([role]) => badges?.some(({ alias }) => alias === role))
  return mark ? [mark[1]] : []
}
