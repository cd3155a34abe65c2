import { generatePath } from 'react-router'
import { mergeQuery, type QueryInput } from '../../url/query'
import { QueryKeys } from './QueryKeys'
import { ClubRoutes } from './routePatterns'
import { UrlAction } from './UrlAction'

// Links that people share lead to the groups' tab. In the app, `useClubsPageBaseRoute` gives the `baseRoute` to use.

const KEYS = QueryKeys.clubs

const withQuery = (path: string, values: QueryInput): string => `${path}?${mergeQuery(values)}`

/** The page over which a club's meetups and channels open: the groups' tab, or the club's own page. */
export const getClubsRootPath = (clubId = '', baseRoute: string = ClubRoutes.clubs): string =>
  baseRoute === ClubRoutes.clubs ? baseRoute : generatePath(`${baseRoute}/:clubId`, { clubId })

/** The clubs page with the pane for creating a club. */
export const getCreateClubPath = (): string =>
  withQuery(ClubRoutes.clubs, { [QueryKeys.root.action]: UrlAction.SHOW_CREATE_CLUB })

export const getClubPath = (clubId: string, baseRoute: string = ClubRoutes.clubs): string =>
  baseRoute === ClubRoutes.clubs
    ? withQuery(baseRoute, { [KEYS.clubId]: clubId || undefined })
    : getClubsRootPath(clubId, baseRoute)

export const getClubInvitePath = (clubId: string, hasInvite: boolean): string =>
  withQuery(ClubRoutes.clubs, { [KEYS.hasInvite]: hasInvite, [KEYS.clubId]: clubId || undefined })

export const getClubChannelPath = (
  clubId: string,
  channelId: string,
  baseRoute: string = ClubRoutes.clubs,
): string => generatePath(`${baseRoute}/:clubId/:channelId`, { clubId, channelId })

export const getClubChannelInvitePath = (clubId: string, channelId: string, hasInvite: boolean): string =>
  withQuery(getClubChannelPath(clubId, channelId), { [KEYS.hasInvite]: hasInvite })

export const getChannelMessagePath = (clubId: string, channelId: string, messageId: string): string =>
  withQuery(getClubChannelPath(clubId, channelId), { [KEYS.textChannel.messageId]: messageId })

export const getClubFeedPath = (clubId: string, baseRoute: string = ClubRoutes.clubs): string =>
  generatePath(`${baseRoute}/:clubId/feed`, { clubId })

export const getClubFeedEventPath = (clubId: string, eventId: string, baseRoute?: string): string =>
  withQuery(getClubFeedPath(clubId, baseRoute), { [KEYS.feed.eventId]: eventId })

/** The page with all of a meetup's details, where people check in. */
export const getClubFeedEventDetailsPath = (clubId: string, eventId: string): string =>
  withQuery(getClubFeedPath(clubId), { [KEYS.feed.eventId]: eventId, [KEYS.feed.showMeetupDetails]: true })
