import { mergeQuery } from '../../url/query'
import { buildAppDeepLink, type LinkPreview } from './buildAppDeepLink'

/** Invites people into a club. */
export const buildClubInviteDeepLink = (clubId: string, preview?: LinkPreview): string =>
  buildAppDeepLink(mergeQuery({ r: 'clubs', c: clubId, i: true }), preview)
