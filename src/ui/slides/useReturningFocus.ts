import { type RefObject, useEffect, useRef } from 'react'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { canMoveFocus } from '../layers/canMoveFocus'

const FIELDS = 'input, textarea, [contenteditable]'

/**
 * When an element is uncovered, returns the focus to where it was inside it. The first time, the title of its page gets
 * the focus, so that screen readers say it. The same happens if something on another tab's page, or in a dialog over
 * it, has led here and has disappeared with the focus. If the tab bar has the focus, it keeps it.
 */
export function useReturningFocus(element: RefObject<HTMLElement | null>, isUncovered: boolean): void {
  const lastFocused = useRef<HTMLElement>(null)
  const wasUncovered = useRef(isUncovered)
  const { isActivePage } = useQuillmarPage()

  useEffect(() => {
    const remember = ({ target }: FocusEvent) => {
      lastFocused.current = target as HTMLElement
    }
    const container = element.current!
    // Covering or hiding the element takes the focus. That has to return later, so it is not forgotten.
    const forget = () => {
      if (!container.closest('[inert], [hidden]')) lastFocused.current = null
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
    const isLeftBehind = isUncovered && isActivePage && document.activeElement?.closest('[hidden], [inert]')
    if (!isLeftBehind && !(isNews && canMoveFocus())) return
    const title = element.current!.querySelector<HTMLElement>('header :is(h1, h2)')
    const fallback = title ?? (isNews ? element.current : null)
    // People who come from another tab have not asked for the phone's keyboard.
    const opensKeyboard = isLeftBehind && lastFocused.current?.matches(FIELDS)
    const target = lastFocused.current?.isConnected && !opensKeyboard ? lastFocused.current : fallback
    target?.focus({ preventScroll: true })
  }, [element, isUncovered, isActivePage])
}
