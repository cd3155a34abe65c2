/** Which objects the map shows. The value is also the key of the filter's name. */
export const PublicMapFilterOption = {
  All: 'ALL',
  CommunityAmbassadorMeetup: 'COMMUNITY_AMBASSADOR_AND_LEADER_MEETUPS',
  PopularPark: 'POPULAR_PARKS',
} as const

export type PublicMapFilterOption = (typeof PublicMapFilterOption)[keyof typeof PublicMapFilterOption]
