/** The kinds of things on the map, as the backend names them. */
export const MapObjectType = {
  POST: 'POST',
  MRL_GYM: 'MRL_GYM',
  MRL_WAYSTONE: 'MRL_WAYSTONE',
  MRL_ROUTE: 'MRL_ROUTE',
  PLAYER_ACTIVITY: 'PLAYER_ACTIVITY',
  CLUB: 'CLUB',
  /** A meetup of a community programme. */
  CA_EVENT: 'CA_EVENT',
  EVENT: 'EVENT',
  WEB_AR: 'WEB_AR',
  /** Something that the people who run a game have put there, for example at a live event. */
  GENERIC: 'GENERIC',
  PARK: 'PARK',
  POPULAR_PLAY_AREA: 'POPULAR_PLAY_AREA',
  POPULAR_RAID_AREA: 'POPULAR_RAID_AREA',
  GRH_AREA: 'GRH_AREA',
  GRH_GATHERING_POINT: 'GRH_GATHERING_POINT',
  MRL_POWERSPOT: 'MRL_POWERSPOT',
  MRL_NIMBRA_SOCIAL: 'MRL_NIMBRA_SOCIAL',
} as const

export type MapObjectType = (typeof MapObjectType)[keyof typeof MapObjectType]
