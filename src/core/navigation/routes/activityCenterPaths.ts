import { generatePath } from 'react-router'
import type { Navigate } from '../useNavigate'
import type { Router } from '../useRouter'
import { goTo } from './goTo'
import { QueryKeys } from './QueryKeys'
import { ActivityCenterRoutes } from './routePatterns'

const KEYS = QueryKeys.root

/** Links hand their action over as they have it. It must not add keys of its own to the address. */
const asQueryValue = (text: string): string => text.replace(/[&#+]/g, encodeURIComponent)

/** The action's data come from `encodeActionData`. */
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

export const navigateToActivityCenter = (navigate: Navigate, realityChannelId?: string): void =>
  navigate(getActivityCenterPath(realityChannelId))

export const replaceWithActivityCenter = (navigate: Navigate, realityChannelId?: string): void =>
  navigate(getActivityCenterPath(realityChannelId), { replace: true })

export const getChannelMapPath = (realityChannelId?: string): string =>
  realityChannelId
    ? generatePath(ActivityCenterRoutes.mapForChannel, { realityChannelId })
    : ActivityCenterRoutes.activityCenter

export const navigateToChannelMap = (
  navigate: Navigate,
  location: Router['location'],
  realityChannelId?: string,
  keepSearch = false,
): void => goTo({ navigate, location }, getChannelMapPath(realityChannelId), false, keepSearch)

export const replaceWithChannelMap = (
  navigate: Navigate,
  location: Router['location'],
  realityChannelId?: string,
  keepSearch = false,
): void => goTo({ navigate, location }, getChannelMapPath(realityChannelId), true, keepSearch)
