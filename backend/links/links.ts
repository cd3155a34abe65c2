import { getMapObjectPath } from '../../src/core/navigation/routes/mapObjectPaths'
import { getPublicPath } from '../../src/core/navigation/routes/publicPaths'
import { findVisibleMeetup } from '../meetups/findMeetup'
import { bringToMap, idOnMap } from '../meetups/putOnMap'
import { getSimulatedSetting } from '../simulated/simulated'
import type { Context, Subject } from '../subject'
import type { BackendData } from '../subjects'

const SHORT_LINKS = '/e/'

function findLinkedMeetup(context: Pick<Context, 'data' | 'caller'>, id = '') {
  const meetup = findVisibleMeetup(context, id)
  bringToMap(context.data, (known) => known === meetup)
  return meetup
}

/** Browsers get the pages for people without an account. Phones, even simulated ones, open short links in the app. */
function findPage(request: Request, data: BackendData, id = ''): string {
  const meetup = findLinkedMeetup({ data, caller: null }, id)
  if (!meetup) return getPublicPath('notFound')
  const { place, game } = meetup
  if (!place) return `${getPublicPath('meetupWithoutLocation')}/${id}`
  const mapObjectId = meetup.mapObjectId ?? idOnMap(id)
  return getSimulatedSetting(request)
    ? getMapObjectPath(place.lat, place.lng, mapObjectId, game)
    : `${getPublicPath('meetup')}/${mapObjectId}`
}

const redirect = (request: Request, data: BackendData, id?: string) =>
  Response.redirect(new URL(findPage(request, data, id), request.url), 302)

/** Short links to meetups, as found on posters and in messages: their paths, and the meetup that each leads to. */
export const links: Subject<Map<string, string>> = {
  createData: () => new Map([['picnic', 'sunday-picnic']]),
  fields: {
    Query: {
      eventByShortlinkId: (_source, { shortlinkId }, context) => findLinkedMeetup(context, shortlinkId),
      link(_source, { id }, context) {
        const event = findLinkedMeetup(context, context.data.links.get(id))
        return event && { url: `${context.origin}/${id}`, event }
      },
    },
  },
  routes: {
    [SHORT_LINKS]: (request, data) =>
      redirect(request, data, new URL(request.url).pathname.slice(SHORT_LINKS.length)),
    '/picnic': (request, data) => redirect(request, data, data.links.get('picnic')),
  },
}
