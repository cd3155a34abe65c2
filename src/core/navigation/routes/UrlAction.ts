/**
 * What an address can ask a screen to do, as the value of its "action" key. The comments name the fields of the
 * action's data and, in quotation marks, other keys of the address that matter.
 */
export const UrlAction = {
  AC_SHOW_COMMUNITY_EVENTS: 'showMFMeetups',
  /** `game`, `realityChannelId`, `eventId`; each may be empty. */
  AC_SHOW_MY_EVENTS: 'showMyMeetups',
  /** `game` */
  AC_SHOW_NEARBY_EVENTS: 'acShowNearbyEvents',
  /** "lat", "lng"; `game` is optional. */
  ROUTE_TO_MAP_LOCATION: 'routeToMapLocation',
  /** `game`; "lat", "lng", "mapObjId" */
  SELECT_MAP_OBJECT: 'selectMapObject',
  /** `game`, `mrlFortId`; "lat", "lng" */
  SELECT_MRL_FORT_MAP_OBJECT: 'selectMrlFortMapObject',
  /** `game` */
  SELECT_REALITY_CHANNEL: 'selectRealityChannel',
  /** `game`, `photoId`, `unModeratedPhotoId`, `showSharePrompt`; "lat", "lng" */
  SHOW_CREATE_POST: 'showCreatePost',
  /** `clubId` */
  SHOW_ACTIVITY_FEED: 'showActivityFeed',
  /** `game`; "lat", "lng", "mapObjId" */
  SHOW_POI_CHAT: 'showPoiChat',
  SHOW_ROUTES: 'showRoutes',
  /** `raidToHostMapObjectId` */
  SHOW_TEAM_UP: 'showTeamUp',
  SHOW_CREATE_CLUB: 'showCreateClub',
  /** `userId` */
  VIEW_USER: 'viewUser',
} as const
