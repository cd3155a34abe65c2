// Patterns of whole paths for the router and `RouteMatchedPage`, by area.

export const UserRoutes = {
  profile: '/user',
  settings: '/user/settings',
} as const

export const NotificationRoutes = {
  notifications: '/notifications',
} as const

export const MessagesRoutes = {
  recentMessages: '/messages',
  requests: '/messages/requests',
  chat: '/messages/channel/:channelId',
} as const

export const ClubRoutes = {
  clubs: '/clubs',
  channel: '/clubs/:clubId/:channelId',
  clubFeed: '/clubs/:clubId/feed',
} as const

export const ActivityCenterRoutes = {
  /** Old links and links to map objects lead here. */
  deprecatedMap: '/map',
  activityCenter: '/activity-center',
  activityCenterForChannel: '/activity-center/:realityChannelId',
  mapForChannel: '/activity-center/:realityChannelId/map',
} as const

export const NotFoundRoutes = {
  fourOhFour: '/404',
} as const

/** Full-screen pages without the tab bar. */
export const ExperienceRoutes = {
  root: '/experience',
  mediaShare: '/experience/media-share',
  meetup: '/experience/meetup/:eventId',
} as const

/** Below this, each club has its own page, over which the same pages open as over the groups' tab. */
export const EXPERIENCE_CLUBS = '/experience/clubs'

export const ExperienceClubRoutes: readonly string[] = [
  `${EXPERIENCE_CLUBS}/:clubId`,
  ...Object.values(ClubRoutes)
    .filter((path) => path !== ClubRoutes.clubs)
    .map((path) => path.replace(ClubRoutes.clubs, EXPERIENCE_CLUBS)),
]

/** Where Grimhollow has the pages that `MessagesRoutes` has elsewhere. */
export const ExperienceGrhMessagesRoutes = {
  recentMessages: '/experience/grh/messages',
  requests: '/experience/grh/messages/requests',
  chat: '/experience/grh/messages/channel/:channelId',
} as const

/** Grimhollow also opens conversations there. */
export const SHORT_GRH_CHAT_ROUTE = '/experience/grh/messages/:channelId'

/** What a game opens in place of the app if it can't let a player in. */
export const HostPageRoutes = {
  punishment: '/embed/punishment',
  notAvailable: '/embed/404',
} as const

/**
 * The discovery site, for people without an account, is served beside the app. Its pages are not in this repository,
 * but use some components from here.
 */
export const WEBSITE_ROUTES = {
  home: '/discover',
  collectionDetails: '/discover/collection/:collectionId',
  collectionAllMeetups: '/discover/collection/all-meetups',
  meetupDetails: '/discover/meetup/:meetupId',
  myMeetups: '/discover/my-meetups',
} as const

type ValueOf<Routes> = Routes[keyof Routes]
type BelowTab<Path> = Path extends `/${string}/${infer Rest}` ? `/${Rest}` : never

/** Where pages can open over a tab. To add one, add its whole path to the tab's routes above. */
export type SlidePath = BelowTab<
  | ValueOf<typeof UserRoutes>
  | ValueOf<typeof NotificationRoutes>
  | ValueOf<typeof MessagesRoutes>
  | ValueOf<typeof ClubRoutes>
>

/** Any other address below an area redirects to the area's first page. */
export const LegacyRoutePatterns = {
  user: '/user/*',
  notifications: '/notifications/*',
  messages: '/messages/*',
  clubs: '/clubs/*',
  map: '/map/*',
  experience: '/experience/*',
} as const
