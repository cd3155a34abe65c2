import { generatePath } from 'react-router'
import { MessagesRoutes } from './routePatterns'

export const getMessagesPath = (): string => MessagesRoutes.recentMessages

export const getMessageRequestsPath = (): string => MessagesRoutes.requests

export const getDmChannelPath = (channelId: string): string =>
  generatePath(MessagesRoutes.chat, { channelId })
