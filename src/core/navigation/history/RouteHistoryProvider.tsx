import { type PropsWithChildren, useMemo, useState } from 'react'
import { type Location, NavigationType, useLocation, useNavigationType } from 'react-router'
import { useSessionState } from '../../session/useSessionState'
import { sanitizeSearchString } from '../url-actions/sanitizeSearchString'
import { RouteHistoryContext, type RouteHistoryEntry } from './RouteHistoryContext'

const MAX_ROUTES = 50
const NO_ROUTES: readonly RouteHistoryEntry[] = []

const addRouteHistory = (
  routes: readonly RouteHistoryEntry[],
  { pathname, search }: Location,
): readonly RouteHistoryEntry[] =>
  [{ pathname, search: sanitizeSearchString(search) }, ...routes].slice(0, MAX_ROUTES)

export function RouteHistoryProvider({ children }: PropsWithChildren) {
  const location = useLocation()
  const isStep = useNavigationType() === NavigationType.Pop
  const [lastNRoutes, setLastNRoutes] = useSessionState(NO_ROUTES)
  const [previous, setPrevious] = useState(location)

  // Set while rendering, not in an effect: the new route's components may already ask where the person came from.
  if (previous !== location) {
    setPrevious(location)
    // A step back from a page that lay over this one closes it, and its tab must not open it again.
    const isClosed = isStep && previous.state?.goBackOnClose && lastNRoutes[0]?.pathname === location.pathname
    if (isClosed) setLastNRoutes(lastNRoutes.slice(1))
    else if (previous.pathname !== location.pathname) setLastNRoutes(addRouteHistory(lastNRoutes, previous))
  }

  const routeHistory = useMemo(
    () => ({
      getRouteHistory: () => lastNRoutes,
      getRouteHistoryStartingWith: (prefix: string) =>
        lastNRoutes.filter(({ pathname }) => pathname.startsWith(prefix)),
    }),
    [lastNRoutes],
  )
  return <RouteHistoryContext value={routeHistory}>{children}</RouteHistoryContext>
}
