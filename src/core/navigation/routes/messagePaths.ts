import { generatePath } from 'react-router'
import { mergeQuery } from '../../url/query'
import { QueryKeys } from './QueryKeys'
import { MessagesRoutes } from './routePatterns'

export const getMessagesPath = (): string => MessagesRoutes.recentMessages

export const getMessageRequestsPath = (): string => MessagesRoutes.requests

export const getDmChannelPath = (channelId: string): string =>
  generatePath(MessagesRoutes.chat, { channelId })

export const getDmChannelMessagePath = (channelId: string, messageId: string): string =>
  `${getDmChannelPath(channelId)}?${mergeQuery({ [QueryKeys.messages.channel.messageId]: messageId })}`
