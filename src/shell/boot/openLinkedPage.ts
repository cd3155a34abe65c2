import { matchPath } from 'react-router'
import { isAtStart } from '@/core/navigation/back/BrowserBackHandler'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { ActivityCenterRoutes } from '@/core/navigation/routes/routePatterns'
import type { Navigate } from '@/core/navigation/useNavigate'
import { isPlainWeb } from '@/core/platform/platform'
import { PendingRouteStore } from '@/core/storage/PendingRouteStore'

/** The address that leads to the first tab. */
const START = '/'

const isOnFirstTab = (route: string): boolean => {
  const { pathname } = new URL(route, window.location.origin)
  return pathname === START || Object.values(ActivityCenterRoutes).some((path) => matchPath(path, pathname))
}

/** On the web, the address at which the page was opened is itself the link that somebody followed. */
function getAddressOfStart(): string {
  const { pathname, search, hash } = window.location
  return isPlainWeb && isAtStart() ? pathname + search + hash : ''
}

/**
 * Opens the page that a link has asked for. A step back from there leads to the first tab, and not to a sign-in page or
 * wherever else the person has come from.
 */
export function openLinkedPage(navigate: Navigate): void {
  const waitingRoute = PendingRouteStore.consume()
  const route = waitingRoute || getAddressOfStart()
  if (!route) return
  if (!isOnFirstTab(route)) {
    navigate(START, { replace: true })
    navigate(route, { state: GO_BACK_ON_CLOSE })
  } else if (waitingRoute) {
    navigate(waitingRoute, { replace: true })
  }
}
