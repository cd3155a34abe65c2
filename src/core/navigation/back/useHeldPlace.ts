import { useEffect } from 'react'
import { useQuillmarPage } from '../page/QuillmarPageContext'
import { simulateIonBackEvent } from './simulateIonBackEvent'

/** Where the page stands in the tab's history. The router numbers its entries. */
const getPlace = (state: { idx?: number } | null): number => state?.idx ?? Number.NaN

let heldPlace: number | undefined
let isReturning = false

// A window calls its listeners in the order in which they came, whatever they ask for. This one is loaded before the
// router starts, which would leave the page.
window.addEventListener('popstate', (event) => {
  const steps = heldPlace === undefined ? 0 : heldPlace - getPlace(event.state)
  if (!isReturning && !steps) return
  event.stopImmediatePropagation()
  isReturning = !isReturning
  if (!isReturning) return
  history.go(steps)
  simulateIonBackEvent()
})

/** While the page is held and in front, a browser's own back button is answered as the phone's is. */
export function useHeldPlace(isHeld: boolean): void {
  const { isInteractive } = useQuillmarPage()
  const isHolding = isHeld && isInteractive
  useEffect(() => {
    if (!isHolding) return
    heldPlace = getPlace(history.state)
    return () => {
      heldPlace = undefined
    }
  }, [isHolding])
}
