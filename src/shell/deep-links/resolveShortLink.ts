import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeepLinkHandler_EventShortlink_Query } from '@/__generated__/DeepLinkHandler_EventShortlink_Query.graphql'
import type { DeepLinkHandler_Link_Query } from '@/__generated__/DeepLinkHandler_Link_Query.graphql'
import { toLatLng } from '@/core/geo/LatLng'
import { parseLocationString } from '@/core/geo/locationText'
import { fetchData } from '@/core/graphql/fetchData'
import { getClubFeedEventPath } from '@/core/navigation/routes/clubPaths'
import { getMapObjectPath } from '@/core/navigation/routes/mapObjectPaths'
import type { ShortLink } from './parseShortLink'
import { ShortLinkType } from './parseShortLink'

interface LinkedMeetup {
  readonly id: string
  readonly clubId: string | null | undefined
  readonly game: string | null | undefined
  readonly location: string | null | undefined
  readonly mapObjectId: string | null | undefined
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

/** The address of the meetup on the map, or in its club's list when it has no place. */
function getEventDeepLinkRoute({ id, clubId, game, location, mapObjectId }: LinkedMeetup): string {
  const place = toLatLng(parseLocationString(location ?? ''))
  if (place) return getMapObjectPath(String(place.lat), String(place.lng), mapObjectId, game)
  if (!clubId) throw new Error(`The meetup is neither on the map nor in a club: ${id}`)
  return getClubFeedEventPath(clubId, id)
}

/** Finds out which meetup a short link is about, and the app's address of it. Rejects when there is none. */
export async function resolveShortLink(environment: Environment, { id, type }: ShortLink, url: string) {
  const meetup =
    type === ShortLinkType.DETERMINISTIC
      ? await resolveDeterministicEventShortLink(environment, id, url)
      : await resolveDynamicShortLink(environment, id)
  return { eventId: meetup.id, route: getEventDeepLinkRoute(meetup) }
}
