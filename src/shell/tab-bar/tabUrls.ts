import type { RouteHistoryEntry } from '@/core/navigation/history/RouteHistoryContext'
import {
  getActivityCenterPath,
  getChannelMapPath,
  isMapPath,
} from '@/core/navigation/routes/activityCenterPaths'
import { ActivityCenterRoutes } from '@/core/navigation/routes/routePatterns'

/** Where a tab leads: to its first page from within it, and from elsewhere to where the person has left it last. */
export function getTabUrl(pathname: string, root: string, lastLeft?: RouteHistoryEntry): string {
  if (!lastLeft || pathname.startsWith(root)) return root
  return lastLeft.search ? `${lastLeft.pathname}?${lastLeft.search}` : lastLeft.pathname
}

/** Whether the address belongs to the tab of the map and the list. */
export const isAtMapTab = (pathname: string): boolean =>
  [ActivityCenterRoutes.activityCenter, ActivityCenterRoutes.deprecatedMap].some((root) =>
    pathname.startsWith(root),
  )

/** Where the map's tab leads: to the selected channel's map or list, whichever was seen last. */
export function getMapTabUrl(pathname: string, realityChannelId: string, lastLeftPath = ''): string {
  const isMap = isMapPath(isAtMapTab(pathname) ? pathname : lastLeftPath)
  return (isMap ? getChannelMapPath : getActivityCenterPath)(realityChannelId)
}
