import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeepLinkHandler_EventShortlink_Query } from '@/__generated__/DeepLinkHandler_EventShortlink_Query.graphql'
import type { DeepLinkHandler_Link_Query } from '@/__generated__/DeepLinkHandler_Link_Query.graphql'
import { fetchData } from '../../graphql/fetchData'
import { retryOnce } from '../../graphql/retryOnce'
import { getClubFeedEventPath } from '../routes/clubPaths'
import { getMeetupMapPath, type PlacedMeetup } from '../routes/mapObjectPaths'
import { type ShortLink, ShortLinkType } from './parseShortLink'

/** A meetup to which a short link leads. */
export interface LinkedMeetup extends PlacedMeetup {
  readonly id: string
  readonly clubId: string | null | undefined
}

async function resolveDeterministicEventShortLink(environment: Environment, id: string, url: string) {
  const { eventByShortlinkId } = await fetchData<DeepLinkHandler_EventShortlink_Query>(
    environment,
    graphql`
      query DeepLinkHandler_EventShortlink_Query($id: ID!) {
        eventByShortlinkId(shortlinkId: $id) {
          id
          clubId
          game
          location
          mapObjectId
        }
      }
    `,
    { id },
    { force: false },
  )
  if (!eventByShortlinkId) throw new Error(`Deterministic event short link did not resolve: ${url}`)
  return eventByShortlinkId
}

async function resolveDynamicShortLink(environment: Environment, id: string) {
  const { link } = await fetchData<DeepLinkHandler_Link_Query>(
    environment,
    graphql`
      query DeepLinkHandler_Link_Query($id: ID!) {
        link(id: $id) {
          url
          event {
            id
            clubId
            game
            location
            mapObjectId
          }
        }
      }
    `,
    { id },
    { force: false },
  )
  if (!link?.event) throw new Error(`Short link leads to no meetup: ${id}`)
  return link.event
}

/** Rejects if the link leads to no meetup. */
export const findLinkedMeetup = (
  environment: Environment,
  { id, type }: ShortLink,
  url: string,
): Promise<LinkedMeetup> =>
  retryOnce(() =>
    type === ShortLinkType.DETERMINISTIC
      ? resolveDeterministicEventShortLink(environment, id, url)
      : resolveDynamicShortLink(environment, id),
  )

/** The address of the meetup on the map, or in its club's list when it has no place. */
function getEventDeepLinkRoute({ id, clubId, ...meetup }: LinkedMeetup): string {
  const mapPath = getMeetupMapPath(meetup)
  if (mapPath) return mapPath
  if (!clubId) throw new Error(`The meetup is neither on the map nor in a club: ${id}`)
  return getClubFeedEventPath(clubId, id)
}

/** Finds out which meetup a short link leads to, and its address in the app. Rejects if there is none. */
export async function resolveShortLink(environment: Environment, link: ShortLink, url: string) {
  const meetup = await findLinkedMeetup(environment, link, url)
  return { eventId: meetup.id, route: getEventDeepLinkRoute(meetup) }
}
