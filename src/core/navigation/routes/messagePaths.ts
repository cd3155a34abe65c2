import { generatePath } from 'react-router'
import type { Router } from '../useRouter'
import { goTo, type RouterProps } from './goTo'
import { MessagesRoutes } from './routePatterns'

export const getMessagesPath = (): string => MessagesRoutes.recentMessages

export const navigateToMessages = (router: RouterProps, replace = false): void =>
  goTo(router, getMessagesPath(), replace)

export const getMessageRequestsPath = (): string => MessagesRoutes.requests

export const navigateToMessageRequests = (router: RouterProps, replace = false): void =>
  goTo(router, getMessageRequestsPath(), replace)

export const getDmChannelPath = (channelId: string): string =>
  generatePath(MessagesRoutes.chat, { channelId })

export const navigateToDmChannel = (
  router: RouterProps,
  channelId: string,
  replace = false,
  keepSearch = false,
): void => goTo(router, getDmChannelPath(channelId), replace, keepSearch)

export const navigateToDmChannelWith = (
  navigate: Router['navigate'],
  location: Router['location'],
  ...channel: [channelId: string, replace?: boolean, keepSearch?: boolean]
): void => navigateToDmChannel({ navigate, location }, ...channel)
