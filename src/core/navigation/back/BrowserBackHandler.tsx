import { useLayoutEffect, useRef } from 'react'
import { useLocation } from 'react-router'
import { isPlainWeb } from '../../platform/platform'
import { findTopListener, simulateIonBackEvent } from './simulateIonBackEvent'

interface EntryState {
  /** The position in the tab's history. The router counts from 0. */
  idx?: number
  /** Set on the first page once the next entry repeats it. */
  hasDouble?: boolean
  isDouble?: boolean
}

const getPlace = (state: EntryState | null): number => state?.idx ?? Number.NaN

/** The position of the present address in the history. */
export const getHistoryPlace = (): number => getPlace(window.history.state)

let isLeaving = false

/**
 * Lets the next step through the history change the page, whatever is open. Otherwise, it would close the topmost dialog
 * instead.
 */
export function leaveWithNextStep(): void {
  isLeaving = true
}

/** Goes back to an earlier place in the history, whatever is open. */
export function leaveForPlace(place: number): void {
  leaveWithNextStep()
  window.history.go(place - getHistoryPlace())
}

/** Whether the page is still at the address it was opened with. */
export const isAtStart = (): boolean => {
  const state: EntryState | null = window.history.state
  return getPlace(state) === 0 || state?.isDouble === true
}

/**
 * Makes a browser's back button do what the phone's does: close the topmost layer. The page changes only if there is
 * nothing to close, or if that layer closes with the address. This has to be inside the router, so that its listener
 * runs before the router's.
 */
export function BrowserBackHandler() {
  const location = useLocation()
  const place = useRef(Number.NaN)
  const address = useRef('')
  // biome-ignore lint/correctness/useExhaustiveDependencies: it changes with each step, and with what the app writes
  useLayoutEffect(() => {
    place.current = getPlace(window.history.state)
    address.current = window.location.href
  }, [location])

  useLayoutEffect(() => {
    if (!isPlainWeb) return
    /**
     * A step back from the app's first page would leave the site without warning. So as soon as somebody does something
     * there, the page is added to the history again. Browsers skip entries added without user interaction.
     */
    const doubleFirstPage = () => {
      const { state } = window.history
      if (getPlace(state) !== 0) return
      window.history.replaceState({ ...state, hasDouble: true }, '')
      window.history.pushState({ ...state, idx: 1, isDouble: true }, '')
      place.current = 1
    }
    const events = ['pointerdown', 'keydown'] as const
    for (const event of events) window.addEventListener(event, doubleFirstPage)
    return () => {
      for (const event of events) window.removeEventListener(event, doubleFirstPage)
    }
  }, [])

  useLayoutEffect(() => {
    /** A step through the history that is being undone: the position where it began, and how many entries it moved. */
    let undone: { from: number; steps: number } | undefined
    /** Goes back to whatever came before the app. In a new tab there is nothing, and the page stays. */
    const leave = (event: PopStateEvent) => {
      event.stopImmediatePropagation()
      place.current = 0
      window.history.replaceState({ ...event.state, hasDouble: false }, '', address.current)
      window.history.back()
    }
    const follow = (event: PopStateEvent) => {
      const steps = getPlace(event.state) - place.current
      if (!steps) return
      if (isLeaving) {
        isLeaving = false
        return
      }
      const isReturn = undone && steps > 0 !== undone.steps > 0
      const top = findTopListener()
      if (!isReturn && (!top || top.followsAddress)) {
        if (place.current === 1 && event.state.hasDouble) leave(event)
        return
      }
      event.stopImmediatePropagation()
      place.current += steps
      if (!isReturn) {
        undone ??= { from: place.current - steps, steps }
        window.history.go(-steps)
      } else if (place.current === undone!.from) {
        const wasBack = undone!.steps < 0
        undone = undefined
        // Only after the step has been undone: the handler may navigate, and has to start from this page.
        if (wasBack) simulateIonBackEvent()
      }
    }
    window.addEventListener('popstate', follow)
    return () => window.removeEventListener('popstate', follow)
  }, [])
  return null
}
