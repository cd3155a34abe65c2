import { generatePath, matchPath } from 'react-router'
import { QueryKeys } from './QueryKeys'
import { ActivityCenterRoutes } from './routePatterns'

const KEYS = QueryKeys.root

/** The paths at which the first tab shows its map, and those at which it shows its list. */
export const MAP_PATHS = [ActivityCenterRoutes.deprecatedMap, ActivityCenterRoutes.mapForChannel] as const
export const LIST_PATHS = [
  ActivityCenterRoutes.activityCenter,
  ActivityCenterRoutes.activityCenterForChannel,
] as const

export const isMapPath = (pathname: string): boolean =>
  MAP_PATHS.some((path) => matchPath(path, pathname) !== null)

/** An action comes from a link as it is, and must not add keys of its own to the address. */
const asQueryValue = (text: string): string => text.replace(/[&#+]/g, encodeURIComponent)

/** `actionData` comes from `encodeActionData`. */
export function getActivityCenterPath(
  realityChannelId?: string,
  action?: string,
  actionData?: string,
): string {
  const path = realityChannelId
    ? generatePath(ActivityCenterRoutes.activityCenterForChannel, { realityChannelId })
    : ActivityCenterRoutes.activityCenter
  if (!action) return path
  const data = actionData ? `&${KEYS.actionData}=${asQueryValue(actionData)}` : ''
  return `${path}?${KEYS.action}=${asQueryValue(action)}${data}`
}

export const getChannelMapPath = (realityChannelId?: string): string =>
  realityChannelId
    ? generatePath(ActivityCenterRoutes.mapForChannel, { realityChannelId })
    : ActivityCenterRoutes.activityCenter
