import { useEffect } from 'react'
import { keepPage } from '@/core/loading/keepPage'
import { useQuillmarPage } from '../page/QuillmarPageContext'
import { simulateIonBackEvent } from './simulateIonBackEvent'

/** Where the page stands in the tab's history. The router numbers its entries. */
const getPlace = (state: { idx?: number } | null): number => state?.idx ?? Number.NaN

/**
 * While something that a person has made is only on this page, the page stays. A browser's own back button is answered as
 * the phone's is, so that whoever holds the work can ask first.
 */
export function useUnsavedWork(isUnsaved: boolean): void {
  const { isInteractive } = useQuillmarPage()
  useEffect(() => (isUnsaved ? keepPage() : undefined), [isUnsaved])

  useEffect(() => {
    if (!isUnsaved || !isInteractive) return
    const place = getPlace(history.state)
    let isReturning = false
    const answer = (event: PopStateEvent) => {
      const steps = place - getPlace(event.state)
      if (!isReturning && !steps) return
      // Before the router hears of it, which would leave the page.
      event.stopImmediatePropagation()
      isReturning = !isReturning
      if (!isReturning) return
      history.go(steps)
      simulateIonBackEvent()
    }
    window.addEventListener('popstate', answer, { capture: true })
    return () => window.removeEventListener('popstate', answer, { capture: true })
  }, [isUnsaved, isInteractive])
}
