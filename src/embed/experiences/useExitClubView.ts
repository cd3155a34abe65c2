import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react'
import { isEmbeddedInGrimh } from '@/core/host/hostBridge'
import { getHistoryPlace, leaveForPlace } from '@/core/navigation/back/BrowserBackHandler'
import { useEntryPointPathname } from '@/core/navigation/history/EntryPointPathnameContext'
import { useRouteHistory } from '@/core/navigation/history/RouteHistoryContext'
import { ActivityCenterRoutes } from '@/core/navigation/routes/routePatterns'
import { useNavigate } from '@/core/navigation/useNavigate'
import { useReturnToGame } from '@/core/navigation/useReturnToGame'
import { TimeMs } from '@/core/time/TimeMs'

const LIST = ActivityCenterRoutes.activityCenter
/** In Grimhollow, the map's address leads to the list, too. */
const isList = (pathname = '') =>
  pathname === '/' ||
  pathname.startsWith(LIST) ||
  (isEmbeddedInGrimh && pathname === ActivityCenterRoutes.deprecatedMap)

/** How a player leaves the page of a single group: for the game's list if they came from there, else for the game. */
export function useExitClubView() {
  const navigate = useNavigate()
  const returnToGame = useReturnToGame()
  const { getRouteHistory } = useRouteHistory()
  /** Where the list is in the history, if the player has come straight from there. */
  const [listPlace] = useState(() =>
    isList(getRouteHistory()[0]?.pathname) ? getHistoryPlace() - 1 : undefined,
  )
  // A group at the start of the history was not opened from the list, even if a step back from there has led to it.
  const isFromList = isList(useEntryPointPathname()) || (listPlace !== undefined && listPlace > 0)
  const steppedBackAt = useRef(-Infinity)
  const leave = useEffectEvent(() => {
    if (!isFromList) returnToGame()
    // With the list twice in the history, a step back from there would lead nowhere.
    else if (listPlace === undefined) navigate(LIST, { replace: true })
    else if (performance.now() - steppedBackAt.current > TimeMs.SECOND) {
      // The step takes a moment, during which a hasty second tap would go back once more, out of the app.
      steppedBackAt.current = performance.now()
      leaveForPlace(listPlace)
    }
  })

  const [exits, setExits] = useState(0)
  useEffect(() => {
    // Only after the dialogs have closed, as they would take the step back for their own.
    if (exits) leave()
  }, [exits])
  const exitClubView = useCallback(() => setExits((count) => count + 1), [])
  return { isFromList, exitClubView }
}
