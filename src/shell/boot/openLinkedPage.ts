import { matchPath } from 'react-router'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { ActivityCenterRoutes } from '@/core/navigation/routes/routePatterns'
import type { Navigate } from '@/core/navigation/useNavigate'
import { isPlainWeb } from '@/core/platform/platform'
import { PendingRouteStore } from '@/core/storage/PendingRouteStore'

/** It leads to the first tab. */
const START = '/'

const isOnFirstTab = (route: string): boolean => {
  const { pathname } = new URL(route, window.location.origin)
  return pathname === START || Object.values(ActivityCenterRoutes).some((path) => matchPath(path, pathname))
}

/** On the web a link is the page's own address. The router counts its pages from the one with which it has started. */
function getAddressOfStart(): string {
  const { pathname, search, hash } = window.location
  return isPlainWeb && window.history.state?.idx === 0 ? pathname + search + hash : ''
}

/**
 * The app opens with what a link has asked for. The first tab is a step behind it, in place of a sign-in page or
 * whatever else the person has come from.
 */
export function openLinkedPage(navigate: Navigate): void {
  const waitingRoute = PendingRouteStore.consume()
  const route = waitingRoute || getAddressOfStart()
  if (!route) return
  if (!isOnFirstTab(route)) {
    navigate(START, { replace: true })
    navigate(route, { state: LEAVE_BY_STEP_BACK })
  } else if (waitingRoute) {
    navigate(waitingRoute, { replace: true })
  }
}
