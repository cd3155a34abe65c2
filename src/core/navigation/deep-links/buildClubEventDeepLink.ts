import { mergeQuery } from '../../url/query'
import { buildAppDeepLink, type LinkPreview } from './buildAppDeepLink'

/** Opens a club's list of meetups, at a particular one if `eventId` is given. */
export const buildClubEventDeepLink = (clubId: string, eventId?: string, preview?: LinkPreview): string =>
  buildAppDeepLink(mergeQuery({ r: 'feed', c: clubId, eid: eventId || undefined }), preview)
