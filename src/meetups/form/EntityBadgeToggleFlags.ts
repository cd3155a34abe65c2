/** One answer for each community programme under which a meetup can be held. */
export interface EntityBadgeToggleFlags {
  mrlCommunityLeader: boolean
  mrlCommunityAmbassador: boolean
  playMorlet: boolean
  grimhCommunityAmbassador: boolean
}
