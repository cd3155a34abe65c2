import { isEmbedded } from '@/core/host/hostBridge'
import { getPublicPath } from '@/core/navigation/routes/publicPaths'
import { RouteSegment } from '@/core/navigation/routes/RouteSegment'

const isBelow = (segment: string): boolean => `${window.location.pathname}/`.startsWith(`/${segment}/`)

/**
 * Whether the page was opened where outside services send people back. On the web site, the main app isn't needed there.
 */
export const isOAuthAddress = (): boolean => isBelow(RouteSegment.oauth)

/** Whether a game has opened one of the pages that work without the main app. */
export const isHostPageAddress = (): boolean => isEmbedded && isBelow(RouteSegment.embed)

/** Whether the page was opened at one of those for people without an account. Games and the phone app don't have them. */
export const isPublicAddress = (): boolean => !isEmbedded && isBelow(RouteSegment.public)

/** Whether the page was opened at the map for people without an account. */
export const isCommunityMapAddress = (): boolean =>
  isPublicAddress() && isBelow(getPublicPath('communityMap').slice(1))
