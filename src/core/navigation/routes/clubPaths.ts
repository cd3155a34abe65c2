import { generatePath } from 'react-router'
import { isEmbeddedInGrimh } from '@/core/host/hostBridge'
import { mergeQuery, type QueryInput } from '@/core/url/query'
import type { Router } from '../useRouter'
import { goTo, type RouterProps } from './goTo'
import { QueryKeys } from './QueryKeys'
import { ClubRoutes, ExperienceRoutes } from './routePatterns'

const KEYS = QueryKeys.clubs

const withQuery = (path: string, values: QueryInput, search = ''): string =>
  `${path}?${mergeQuery(values, search)}`

export const getClubsRootPath = (): string => ClubRoutes.clubs

export const navigateToClubsRoot = (router: RouterProps): void => goTo(router, getClubsRootPath())

export const getClubPath = (clubId: string): string =>
  withQuery(ClubRoutes.clubs, { [KEYS.clubId]: clubId || undefined })

export const getClubInvitePath = (clubId: string, hasInvite: boolean): string =>
  withQuery(ClubRoutes.clubs, { [KEYS.hasInvite]: hasInvite, [KEYS.clubId]: clubId || undefined })

/** Without a club, to all of them. In Grimhollow, a club has a page of its own. */
export function navigateToClubs(
  { navigate, location }: RouterProps,
  clubId?: string,
  keepSearch = false,
): void {
  if (!clubId) navigate(ClubRoutes.clubs)
  else if (isEmbeddedInGrimh) navigate(generatePath(ExperienceRoutes.clubs, { clubId }))
  else navigate(withQuery(ClubRoutes.clubs, { [KEYS.clubId]: clubId }, keepSearch ? location.search : ''))
}

export const getClubChannelPath = (clubId: string, channelId: string): string =>
  generatePath(ClubRoutes.channel, { clubId, channelId })

export const getClubChannelInvitePath = (clubId: string, channelId: string, hasInvite: boolean): string =>
  withQuery(getClubChannelPath(clubId, channelId), { [KEYS.hasInvite]: hasInvite })

export const navigateToClubChannel = (
  router: RouterProps,
  clubId: string,
  channelId: string,
  replace = false,
  keepSearch = false,
): void => goTo(router, getClubChannelPath(clubId, channelId), replace, keepSearch)

export const navigateToClubChannelWith = (
  navigate: Router['navigate'],
  location: Router['location'],
  ...channel: [clubId: string, channelId: string, replace?: boolean, keepSearch?: boolean]
): void => navigateToClubChannel({ navigate, location }, ...channel)

export const navigateToChannelMessage = (
  { navigate }: RouterProps,
  clubId: string,
  channelId: string,
  messageId: string,
): void =>
  navigate(withQuery(getClubChannelPath(clubId, channelId), { [KEYS.textChannel.messageId]: messageId }))

export const getClubFeedPath = (clubId: string): string => generatePath(ClubRoutes.clubFeed, { clubId })

export const navigateToClubFeed = (
  router: RouterProps,
  clubId: string,
  replace = false,
  keepSearch = false,
): void => goTo(router, getClubFeedPath(clubId), replace, keepSearch)

export const getClubFeedEventPath = (clubId: string, eventId: string, search = ''): string =>
  withQuery(getClubFeedPath(clubId), { [KEYS.feed.eventId]: eventId }, search)

export const navigateToClubFeedEvent = (
  { navigate, location }: RouterProps,
  clubId: string,
  eventId: string,
  replace = false,
  keepSearch = false,
): void => navigate(getClubFeedEventPath(clubId, eventId, keepSearch ? location.search : ''), { replace })
