import { useLayoutEffect, useRef } from 'react'
import { useLocation } from 'react-router'
import { findTopListener, simulateIonBackEvent } from './simulateIonBackEvent'

/** Where a page stands in the tab's history. The router numbers its entries. */
const getPlace = (state: { idx?: number } | null): number => state?.idx ?? Number.NaN

/**
 * Answers a browser's own back button as the phone's is answered: it closes what lies on top. The page changes only when
 * there is nothing to close, or when what lies on top goes with the address. It stands in the router, so that it hears of
 * a step before the router does.
 */
export function BrowserBackHandler() {
  const location = useLocation()
  const place = useRef(Number.NaN)
  // biome-ignore lint/correctness/useExhaustiveDependencies: it changes with each step, and with what the app writes
  useLayoutEffect(() => {
    place.current = getPlace(window.history.state)
  }, [location])

  useLayoutEffect(() => {
    /** A step that is being taken back: where it has begun, and whether it has led forward. */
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
        // Not before: whoever answers may go elsewhere, from here.
        if (wasBack) simulateIonBackEvent()
      }
    }
    window.addEventListener('popstate', follow)
    return () => window.removeEventListener('popstate', follow)
  }, [])
  return null
}
