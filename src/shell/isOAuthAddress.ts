import { RouteSegment } from '@/core/navigation/routes/RouteSegment'

/**
 * Whether the page was opened where outside services send people back. On the web site, the main app isn't needed there.
 */
export const isOAuthAddress = (): boolean => window.location.pathname.startsWith(`/${RouteSegment.oauth}/`)
