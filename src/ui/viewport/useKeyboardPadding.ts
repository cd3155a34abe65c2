import { type RefObject, useLayoutEffect } from 'react'
import { getKeyboardHeight, onKeyboardHeightChange } from './keyboardHeight'

/**
 * For an element that ends at the bottom of the screen: keeps its lower end above the phone's keyboard. Browsers lay
 * that over the page; the phone app makes the page smaller by itself. What is inside finds its height in
 * `--keyboard-height`, and what is around it knows by `data-above-keyboard` that there is one.
 */
export function useKeyboardPadding(element: RefObject<HTMLElement | null>): void {
  useLayoutEffect(() => {
    const target = element.current
    if (!target) return
    const follow = () => {
      const height = getKeyboardHeight()
      const padding = height ? `${height}px` : ''
      target.style.paddingBottom = padding
      target.style.setProperty('--keyboard-height', padding)
      target.toggleAttribute('data-above-keyboard', height > 0)
    }
    follow()
    return onKeyboardHeightChange(follow)
  }, [element])
}
