import { matchPath } from 'react-router'
import { useRouteHistory } from '@/core/navigation/history/RouteHistoryContext'
import {
  ExperienceGrhMessagesRoutes,
  MessagesRoutes,
  SHORT_GRH_CHAT_ROUTE,
} from '@/core/navigation/routes/routePatterns'
import { useReturnToGame } from '@/core/navigation/useReturnToGame'
import { useRouter } from '@/core/navigation/useRouter'
import { useMessagePaths } from './useMessagePaths'

const { recentMessages, requests, chat } = ExperienceGrhMessagesRoutes
const CONVERSATIONS = [chat, MessagesRoutes.chat, SHORT_GRH_CHAT_ROUTE]

const isConversation = (pathname: string) =>
  !matchPath(requests, pathname) && CONVERSATIONS.some((path) => matchPath(path, pathname))

/**
 * Returns the way back to the game for players without a list, and for those who have seen nothing but conversations
 * since the game opened one. All others go back to the list, and get nothing.
 */
export function useReturnFromMessages(): (() => void) | undefined {
  const returnToGame = useReturnToGame()
  const { pathname } = useRouter().location
  const visited = [
    pathname,
    ...useRouteHistory()
      .getRouteHistory()
      .map((route) => route.pathname),
  ]
  const hasList = useMessagePaths().includes(recentMessages)
  return hasList && !visited.every(isConversation) ? undefined : returnToGame
}
