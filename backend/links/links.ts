import { findMeetup } from '../meetups/findMeetup'
import type { Meetup } from '../meetups/Meetup'
import { putOnMap } from '../meetups/putOnMap'
import type { Context, Subject } from '../subject'

/** The meetup, if the caller may know of it. */
function findOpenMeetup({ data, caller }: Pick<Context, 'data' | 'caller'>, id: string): Meetup | null {
  const meetup = findMeetup(data, id)
  const isInvited = caller && (meetup?.creatorId === caller.id || meetup?.answers.has(caller.id))
  if (!meetup || (meetup.isPrivate && !isInvited)) return null
  // The town's own meetups are put on the map when somebody first asks for them.
  if (!meetup.mapObjectId) putOnMap(data, meetup)
  return meetup
}

const SHORT_LINKS = '/e/'

/** Short links to meetups, as they stand on posters and in messages: their paths, and which meetup each is about. */
export const links: Subject<Map<string, string>> = {
  createData: () => new Map([['picnic', 'sunday-picnic']]),
  fields: {
    Query: {
      eventByShortlinkId: (_source, { shortlinkId }, context) => findOpenMeetup(context, shortlinkId),
      link(_source, { id }, context) {
        const event = findOpenMeetup(context, context.data.links.get(id) ?? '')
        return event && { url: `${context.origin}/${id}`, event }
      },
    },
  },
  routes: {
    /** Phones open these links in the app. Browsers are redirected to the page that the app would show. */
    [SHORT_LINKS]({ url }, data) {
      const { pathname, origin } = new URL(url)
      const meetup = findOpenMeetup({ data, caller: null }, pathname.slice(SHORT_LINKS.length))
      const page = new URL(meetup?.place ? '/map' : '/404', origin)
      if (meetup?.place) {
        const mapObjId = meetup.mapObjectId ?? data.mapObjects.placed.get(meetup.id)?.id ?? ''
        const { lat, lng } = meetup.place
        page.search = String(
          new URLSearchParams({ lat: `${lat}`, lng: `${lng}`, mapObjId, action: 'selectMapObject' }),
        )
      }
      return Response.redirect(page, 302)
    },
  },
}
