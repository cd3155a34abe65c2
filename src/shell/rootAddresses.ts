import { isEmbedded } from '@/core/host/hostBridge'
import { getPublicPath } from '@/core/navigation/routes/publicPaths'
import { RouteSegment } from '@/core/navigation/routes/RouteSegment'

const isBelow = (segment: string): boolean => `${window.location.pathname}/`.startsWith(`/${segment}/`)

/**
 * Whether the page was opened at an address that outside services send people back to. On the web site, these pages
 * don't need the main app.
 */
export const isOAuthAddress = (): boolean => isBelow(RouteSegment.oauth)

/** Whether a game has opened one of the pages that work without the main app. */
export const isHostPageAddress = (): boolean => isEmbedded && isBelow(RouteSegment.embed)

/** Whether the page was opened at an address for people without an account. Games and the phone app have none. */
export const isPublicAddress = (): boolean => !isEmbedded && isBelow(RouteSegment.public)

/** Whether the page was opened at the map for people without an account. */
export const isCommunityMapAddress = (): boolean =>
  isPublicAddress() && isBelow(getPublicPath('communityMap').slice(1))
