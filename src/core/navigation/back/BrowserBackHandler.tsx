import { useLayoutEffect, useRef } from 'react'
import { useLocation } from 'react-router'
import { findTopListener, simulateIonBackEvent } from './simulateIonBackEvent'

/** The position of a page in the tab's history. The router numbers the entries in their state. */
const getPlace = (state: { idx?: number } | null): number => state?.idx ?? Number.NaN

/**
 * Makes a browser's back button do what the phone's does: close the topmost layer. The page changes only when there is
 * nothing to close, or when that layer closes with the address. It has to be inside the router, so that its listener
 * runs before the router's.
 */
export function BrowserBackHandler() {
  const location = useLocation()
  const place = useRef(Number.NaN)
  // biome-ignore lint/correctness/useExhaustiveDependencies: it changes with each step, and with what the app writes
  useLayoutEffect(() => {
    place.current = getPlace(window.history.state)
  }, [location])

  useLayoutEffect(() => {
    /** A history step that is being undone: the position where it began, and by how many entries it went. */
    let undone: { from: number; steps: number } | undefined
    const follow = (event: PopStateEvent) => {
      const steps = getPlace(event.state) - place.current
      if (!steps) return
      const isReturn = undone && steps > 0 !== undone.steps > 0
      const top = findTopListener()
      if (!isReturn && (!top || top.goesWithAddress)) return
      event.stopImmediatePropagation()
      place.current += steps
      if (!isReturn) {
        undone ??= { from: place.current - steps, steps }
        window.history.go(-steps)
      } else if (place.current === undone!.from) {
        const wasBack = undone!.steps < 0
        undone = undefined
        // Only now that the step is undone: the handler may navigate, and has to start from this page.
        if (wasBack) simulateIonBackEvent()
      }
    }
    window.addEventListener('popstate', follow)
    return () => window.removeEventListener('popstate', follow)
  }, [])
  return null
}
