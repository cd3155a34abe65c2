import { type Location, toLatLng } from '@/core/geo/LatLng'
import { buildAppOpenDeepLink } from '@/core/navigation/deep-links/buildAppOpenDeepLink'
import { buildClubEventDeepLink } from '@/core/navigation/deep-links/buildClubEventDeepLink'
import { buildMapObjectDeepLink } from '@/core/navigation/deep-links/buildMapObjectDeepLink'

interface Meetup {
  readonly id: string
  readonly clubId?: string | null
  readonly mapObjectLocation?: Location | null
}

/**
 * Leads to a meetup in the phone app: to its card on the map, or else in the list of its group. The app has no address for
 * a meetup with neither, and only opens.
 */
export function buildMeetupAppLink(
  { id, clubId, mapObjectLocation: location }: Meetup,
  mapObjectId?: string,
): string {
  if (mapObjectId && toLatLng(location)) return buildMapObjectDeepLink({ mapObjectId, location, game: '' })
  return clubId ? buildClubEventDeepLink(clubId, id) : buildAppOpenDeepLink()
}
