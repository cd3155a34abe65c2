import { generatePath } from 'react-router'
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

export const getChannelMapPath = (realityChannelId?: string): string =>
  realityChannelId
    ? generatePath(ActivityCenterRoutes.mapForChannel, { realityChannelId })
    : ActivityCenterRoutes.activityCenter
