import { type RefObject, useEffect, useRef } from 'react'
import { canMoveFocus } from '../layers/canMoveFocus'

/**
 * When an element is uncovered, returns the focus to where it was inside of it. The first time, the title of the page in
 * it gets the focus, so that screen readers say it.
 */
export function useReturningFocus(element: RefObject<HTMLElement | null>, isUncovered: boolean): void {
  const lastFocused = useRef<HTMLElement>(null)
  const wasUncovered = useRef(isUncovered)

  useEffect(() => {
    const remember = ({ target }: FocusEvent) => {
      lastFocused.current = target as HTMLElement
    }
    const container = element.current!
    // Covering the element makes it inert, which takes the focus. That has to return later, so it is not forgotten.
    const forget = () => {
      if (!container.inert) lastFocused.current = null
    }
    container.addEventListener('focusin', remember)
    container.addEventListener('focusout', forget)
    return () => {
      container.removeEventListener('focusin', remember)
      container.removeEventListener('focusout', forget)
    }
  }, [element])

  useEffect(() => {
    const isNews = isUncovered && !wasUncovered.current
    wasUncovered.current = isUncovered
    if (!isNews || !canMoveFocus()) return
    const title = element.current!.querySelector<HTMLElement>('header :is(h1, h2)')
    const target = lastFocused.current?.isConnected ? lastFocused.current : (title ?? element.current!)
    target.focus({ preventScroll: true })
  }, [element, isUncovered])
}
