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
 * Leads to a meetup in the phone app: to its card on the map, or otherwise to the list of its group. The app has no
 * address for a meetup with neither, so the link only opens the app.
 */
export function buildMeetupAppLink(
  { id, clubId, mapObjectLocation: location }: Meetup,
  mapObjectId?: string,
): string {
  if (mapObjectId && toLatLng(location)) return buildMapObjectDeepLink({ mapObjectId, location, game: '' })
  return clubId ? buildClubEventDeepLink(clubId, id) : buildAppOpenDeepLink()
}
