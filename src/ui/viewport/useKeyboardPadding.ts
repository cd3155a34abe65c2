import { type RefObject, useLayoutEffect } from 'react'
import { getKeyboardHeight, onKeyboardHeightChange } from './keyboardHeight'

/**
 * For an element that ends at the bottom of the screen: keeps its lower end above the phone's keyboard. Browsers lay
 * that over the page; the phone app makes the page smaller by itself.
 */
export function useKeyboardPadding(element: RefObject<HTMLElement | null>): void {
  useLayoutEffect(() => {
    const target = element.current
    if (!target) return
    const follow = () => {
      const height = getKeyboardHeight()
      target.style.paddingBottom = height ? `${height}px` : ''
    }
    follow()
    return onKeyboardHeightChange(follow)
  }, [element])
}
