import { RouteSegment } from './RouteSegment'

/** The pages for people without an account, under "/public". */
export const PUBLIC_ROUTE_SEGMENTS = {
  communityMap: 'community-ambassador-map',
  discovery: 'discovery',
  collection: 'collection',
  meetup: 'meetup',
  meetupWithoutLocation: 'meetup-without-location',
  group: 'group',
  /** Where a sign-in in a separate window ends. */
  signedIn: 'oauth/success',
  notFound: '404',
} as const

export const getPublicPath = (page: keyof typeof PUBLIC_ROUTE_SEGMENTS): string =>
  `/${RouteSegment.public}/${PUBLIC_ROUTE_SEGMENTS[page]}`
