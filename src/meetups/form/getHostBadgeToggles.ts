import { Visibility } from '@/clubs/roles/Visibility'
import { GameCode } from '@/core/tables/GameCode'
import type { CommunityRoles } from '@/ui/badges/communityRoles'
import { decideForProgrammes } from '@/ui/badges/EntityBadgeToggleFlags'
import type { HostBadgeToggles } from '@/ui/badges/HostedByToggle'

interface Meetup {
  /** The community programme that the meetup is held under. */
  eventRoles: CommunityRoles
  /** The current user's roles in the games' communities. */
  userRoles: CommunityRoles
  /** Whether it is held at a map object. */
  isAtMapObject: boolean
  club?: { readonly game?: string | null; readonly visibility: string } | null
  hasStarted: boolean
}

/**
 * Which programmes the form shows, and which of them the person can change. Everybody who edits a meetup sees its
 * badge. Only members of that programme can remove it, or add theirs to a meetup without a badge.
 */
export function getHostBadgeToggles({
  eventRoles,
  userRoles,
  isAtMapObject,
  club,
  hasStarted,
}: Meetup): HostBadgeToggles {
  const isPublic = club?.visibility === Visibility.PUBLIC
  const isOfMrl = isAtMapObject || (isPublic && club.game === GameCode.MRL)
  const isOfGrimh = isPublic && club.game === GameCode.GRIMH
  const isUnbadged = !Object.values(eventRoles).includes(true)

  const find = (decide: (isMarked: boolean, canMark: boolean) => boolean) =>
    decideForProgrammes((role, game) => {
      const isInScope = game === GameCode.GRIMH ? isOfGrimh : isOfMrl
      return decide(eventRoles[role], isInScope && userRoles[role])
    })
  return {
    entityBadgeToggleVisibility: find((isMarked, canMark) => isMarked || (isUnbadged && canMark)),
    entityBadgeToggleEditability: find(
      (isMarked, canMark) => !hasStarted && canMark && (isMarked || isUnbadged),
    ),
  }
}
