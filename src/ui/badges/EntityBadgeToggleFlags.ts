import { GameCode } from '@/core/tables/GameCode'
import type { CommunityRoles } from './communityRoles'

/** One answer for each community programme under which a meetup can be held, or a group run. */
export interface EntityBadgeToggleFlags {
  mrlCommunityLeader: boolean
  mrlCommunityAmbassador: boolean
  playMorlet: boolean
  grimhCommunityAmbassador: boolean
}

/** Calls `decide` for each programme, with the role that it gives people and the game that it belongs to. */
export const decideForProgrammes = (
  decide: (role: keyof CommunityRoles, game: GameCode) => boolean,
): EntityBadgeToggleFlags => ({
  mrlCommunityLeader: decide('isMrlCL', GameCode.MRL),
  mrlCommunityAmbassador: decide('isMrlCA', GameCode.MRL),
  playMorlet: decide('isPlayMorlet', GameCode.MRL),
  grimhCommunityAmbassador: decide('isGrimhCA', GameCode.GRIMH),
})
