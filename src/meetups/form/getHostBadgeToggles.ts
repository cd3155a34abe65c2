import { Visibility } from '@/clubs/roles/Visibility'
import { GameCode } from '@/core/tables/GameCode'
import type { CommunityRoles } from '@/ui/badges/communityRoles'
import type { EntityBadgeToggleFlags } from './EntityBadgeToggleFlags'
import type { HostBadgeToggles } from './HostedByToggle'

interface Meetup {
  /** The programme that holds it. */
  eventRoles: CommunityRoles
  /** What the person who looks at it is to the games' communities. */
  userRoles: CommunityRoles
  /** It is held at an object of the map. */
  isAtMapObject: boolean
  club?: { readonly game?: string | null; readonly visibility: string } | null
  hasStarted: boolean
}

const ROLES = {
  mrlCommunityLeader: 'isMrlCL',
  mrlCommunityAmbassador: 'isMrlCA',
  playMorlet: 'isPlayMorlet',
  grimhCommunityAmbassador: 'isGrimhCA',
} as const satisfies Record<keyof EntityBadgeToggleFlags, keyof CommunityRoles>

/**
 * Which programmes the form shows, and which of them the person can change. The mark of a meetup shows to everybody who
 * edits it; only who belongs to its programme takes it off, or gives one to a meetup without any.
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

  const find = (decide: (isMarked: boolean, canMark: boolean) => boolean) => {
    const decideFor = (programme: keyof EntityBadgeToggleFlags) => {
      const role = ROLES[programme]
      const isInScope = programme === 'grimhCommunityAmbassador' ? isOfGrimh : isOfMrl
      return decide(eventRoles[role], isInScope && userRoles[role])
    }
    return {
      mrlCommunityLeader: decideFor('mrlCommunityLeader'),
      mrlCommunityAmbassador: decideFor('mrlCommunityAmbassador'),
      playMorlet: decideFor('playMorlet'),
      grimhCommunityAmbassador: decideFor('grimhCommunityAmbassador'),
    }
  }
  return {
    entityBadgeToggleVisibility: find((isMarked, canMark) => isMarked || (isUnbadged && canMark)),
    entityBadgeToggleEditability: find(
      (isMarked, canMark) => !hasStarted && canMark && (isMarked || isUnbadged),
    ),
  }
}
