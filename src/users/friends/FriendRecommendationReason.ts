/** Why the backend thinks that two people know each other. */
export const FriendRecommendationReason = {
  ERROR: 0,
  HAS_MUTUAL_FRIENDS: 1,
  JOINED_SAME_RAID: 2,
  BATTLED_AT_SAME_GYM: 3,
  SAME_GAME_SAME_LOCATION: 4,
} as const
