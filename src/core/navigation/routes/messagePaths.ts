import { generatePath } from 'react-router'
import { isEmbeddedInGrimh } from '../../host/hostBridge'
import { mergeQuery } from '../../url/query'
import { QueryKeys } from './QueryKeys'
import { ExperienceGrhMessagesRoutes, MessagesRoutes } from './routePatterns'

const ROUTES = isEmbeddedInGrimh ? ExperienceGrhMessagesRoutes : MessagesRoutes

export const getMessagesPath = (): string => ROUTES.recentMessages

export const getMessageRequestsPath = (): string => ROUTES.requests

export const getDmChannelPath = (channelId: string): string => generatePath(ROUTES.chat, { channelId })

export const getDmChannelMessagePath = (channelId: string, messageId: string): string =>
  `${getDmChannelPath(channelId)}?${mergeQuery({ [QueryKeys.messages.channel.messageId]: messageId })}`
