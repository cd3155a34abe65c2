import { mergeQuery } from '../../url/query'
import { buildAppDeepLink, type LinkPreview } from './buildAppDeepLink'

/** Opens one of a club's channels. */
export const buildClubChannelDeepLink = (clubId: string, channelId: string, preview?: LinkPreview): string =>
  buildAppDeepLink(mergeQuery({ r: 'clubs', c: clubId, ch: channelId }), preview)
