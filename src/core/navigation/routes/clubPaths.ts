import { generatePath } from 'react-router'
import { isEmbeddedInGrimh } from '../../host/hostBridge'
import { mergeQuery, type QueryInput } from '../../url/query'
import { QueryKeys } from './QueryKeys'
import { ClubRoutes, ExperienceRoutes } from './routePatterns'
import { UrlAction } from './UrlAction'

const KEYS = QueryKeys.clubs

const withQuery = (path: string, values: QueryInput): string => `${path}?${mergeQuery(values)}`

export const getClubsRootPath = (): string => ClubRoutes.clubs

/** The clubs page, with the pane in which a club is made. */
export const getCreateClubPath = (): string =>
  withQuery(ClubRoutes.clubs, { [QueryKeys.root.action]: UrlAction.SHOW_CREATE_CLUB })

/** For links. Within the app, `getOpenClubPath` leads to a club. */
export const getClubPath = (clubId: string): string =>
  withQuery(ClubRoutes.clubs, { [KEYS.clubId]: clubId || undefined })

/** In Grimhollow, a club has a page of its own. */
export const getOpenClubPath = (clubId: string): string =>
  isEmbeddedInGrimh ? generatePath(ExperienceRoutes.clubs, { clubId }) : getClubPath(clubId)

export const getClubInvitePath = (clubId: string, hasInvite: boolean): string =>
  withQuery(ClubRoutes.clubs, { [KEYS.hasInvite]: hasInvite, [KEYS.clubId]: clubId || undefined })

export const getClubChannelPath = (clubId: string, channelId: string): string =>
  generatePath(ClubRoutes.channel, { clubId, channelId })

export const getClubChannelInvitePath = (clubId: string, channelId: string, hasInvite: boolean): string =>
  withQuery(getClubChannelPath(clubId, channelId), { [KEYS.hasInvite]: hasInvite })

export const getChannelMessagePath = (clubId: string, channelId: string, messageId: string): string =>
  withQuery(getClubChannelPath(clubId, channelId), { [KEYS.textChannel.messageId]: messageId })

export const getClubFeedPath = (clubId: string): string => generatePath(ClubRoutes.clubFeed, { clubId })

export const getClubFeedEventPath = (clubId: string, eventId: string): string =>
  withQuery(getClubFeedPath(clubId), { [KEYS.feed.eventId]: eventId })

/** The meetup's whole page, where people check in. */
export const getClubFeedEventDetailsPath = (clubId: string, eventId: string): string =>
  withQuery(getClubFeedPath(clubId), { [KEYS.feed.eventId]: eventId, [KEYS.feed.showMeetupDetails]: true })
