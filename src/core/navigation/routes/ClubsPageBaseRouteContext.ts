import { createContext, useContext } from 'react'
import { isEmbeddedInGrimh } from '../../host/hostBridge'
import { ClubRoutes, EXPERIENCE_CLUBS } from './routePatterns'

/** In Grimhollow, each club has a page of its own. */
export const ClubsPageBaseRouteContext = createContext<string>(
  isEmbeddedInGrimh ? EXPERIENCE_CLUBS : ClubRoutes.clubs,
)

/**
 * The address below which the page around a component shows clubs. Use it for links to them, so that people don't leave
 * the page: `getClubFeedPath(clubId, useClubsPageBaseRoute())`.
 */
export const useClubsPageBaseRoute = (): string => useContext(ClubsPageBaseRouteContext)

/** Whether the page shows a single club, without the list of all. */
export const useIsClubAlone = (): boolean => useClubsPageBaseRoute() !== ClubRoutes.clubs
