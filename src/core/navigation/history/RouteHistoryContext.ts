import { createContext, useContext } from 'react'

export interface RouteHistoryEntry {
  pathname: string
  /** The query without "?" and without the keys of a URL action. */
  search: string
}

export interface RouteHistory {
  /** The routes that the person has left, newest first, without the current one. */
  getRouteHistory(): readonly RouteHistoryEntry[]
  getRouteHistoryStartingWith(prefix: string): readonly RouteHistoryEntry[]
}

export const RouteHistoryContext = createContext<RouteHistory>({
  getRouteHistory: () => [],
  getRouteHistoryStartingWith: () => [],
})

export const useRouteHistory = (): RouteHistory => useContext(RouteHistoryContext)
