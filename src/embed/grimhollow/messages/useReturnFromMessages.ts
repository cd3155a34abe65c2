import { useCallback } from 'react'
import { matchPath } from 'react-router'
import { AppInterop } from '@/core/host/AppInterop'
import { useRouteHistory } from '@/core/navigation/history/RouteHistoryContext'
import {
  ExperienceGrhMessagesRoutes,
  MessagesRoutes,
  SHORT_GRH_CHAT_ROUTE,
} from '@/core/navigation/routes/routePatterns'
import { useMessagePaths } from './useMessagePaths'

const { recentMessages, requests, chat } = ExperienceGrhMessagesRoutes
const CONVERSATIONS = [chat, MessagesRoutes.chat, SHORT_GRH_CHAT_ROUTE]

const isConversation = (pathname: string) =>
  pathname !== requests && CONVERSATIONS.some((path) => matchPath(path, pathname))

/**
 * Returns a function to call when the last conversation closes. Whoever has come straight to it is back in the game
 * then, and it returns true. All others have a list to go back to, unless the player has none.
 */
export function useReturnFromMessages(): () => boolean {
  const { getRouteHistory } = useRouteHistory()
  const hasList = useMessagePaths().includes(recentMessages)
  return useCallback(() => {
    const hasSeenOtherPage = getRouteHistory().some(({ pathname }) => !isConversation(pathname))
    if (hasList && hasSeenOtherPage) return false
    AppInterop.logout()
    return true
  }, [getRouteHistory, hasList])
}
