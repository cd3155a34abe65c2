import { useCallback, useContext, useMemo } from 'react'
import {
  createPath,
  type Location,
  UNSAFE_NavigationContext as NavigationContext,
  type Path,
  parsePath,
  type To,
} from 'react-router'
import { mergeQuery, parseQuery } from '../url/query'
import { isMapPath } from './routes/activityCenterPaths'
import { QueryKeys } from './routes/QueryKeys'
import { ExperienceRoutes } from './routes/routePatterns'

interface NavigateOptions {
  /** Replaces the present address in the history: a step back doesn't lead there again. */
  replace?: boolean
  /** Keeps the current query. Values of the new address take precedence. */
  keepSearch?: boolean
  state?: unknown
}

export interface Navigate {
  (to: To, options?: NavigateOptions): void
  /** Steps through the history; negative numbers go back. */
  (steps: number): void
}

/** A message in an address is a place in a chat. It means nothing on any other page. */
const NO_MESSAGE = { [QueryKeys.messages.channel.messageId]: undefined }

/** The map is often open at somebody's home, which must not be in the address of another page that they copy or show. */
const NO_PLACE = Object.fromEntries(Object.values(QueryKeys.map).map((key) => [key, undefined]))

const isExperience = (path = '') => path.startsWith(ExperienceRoutes.root)

/** The query is dropped between the pages under the tab bar and the full-screen ones, where it means nothing. */
function withSearch(to: To, { pathname, search }: Location): To {
  const target = typeof to === 'string' ? parsePath(to) : to
  if (!search || isExperience(target.pathname) !== isExperience(pathname)) return to
  const dropped = isMapPath(target.pathname ?? pathname) ? NO_MESSAGE : { ...NO_MESSAGE, ...NO_PLACE }
  const query = mergeQuery({ ...dropped, ...parseQuery(target.search ?? '') }, search)
  return { ...target, search: query && `?${query}` }
}

const describePage = ({ search, ...path }: Partial<Path>): string =>
  createPath({ ...path, search: `?${mergeQuery(NO_MESSAGE, search)}` })

const isSamePage = (to: To, { pathname, search, hash }: Location): boolean =>
  describePage({ pathname, ...(typeof to === 'string' ? parsePath(to) : to) }) ===
  describePage({ pathname, search, hash })

/**
 * Returns a function that reads the address as it is right now. `useLocation` lags behind until the page of a new
 * address has rendered.
 */
export function useReadLocation(): () => Location {
  const { navigator } = useContext(NavigationContext)
  // The navigator is the router's whole history, though its type has no `location`.
  return useCallback(() => (navigator as unknown as { location: Location }).location, [navigator])
}

/**
 * Goes to an address of the app: `navigate(getClubChannelPath(clubId, channelId), { keepSearch: true })`. The function
 * never changes, and unlike the router's own hook, this one does not re-render its users when the address changes.
 * Paths are absolute; a query on its own keeps the path.
 *
 * Going to the current page, as with the second of two hasty taps, adds no history entry, and keeps the state unless
 * there is a new one. Another message of the open chat counts as the same page.
 */
export function useNavigate(): Navigate {
  const { navigator } = useContext(NavigationContext)
  const readLocation = useReadLocation()
  return useMemo(
    () =>
      (to: To | number, { replace = false, keepSearch = false, state }: NavigateOptions = {}) => {
        if (typeof to === 'number') return navigator.go(to)
        const location = readLocation()
        const target = keepSearch ? withSearch(to, location) : to
        if (isSamePage(target, location)) return navigator.replace(target, state ?? location.state)
        navigator[replace ? 'replace' : 'push'](target, state)
      },
    [navigator, readLocation],
  )
}
