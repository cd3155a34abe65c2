import { type RefObject, useLayoutEffect } from 'react'
import { getKeyboardHeight, onKeyboardHeightChange } from './keyboardHeight'

/**
 * For an element that ends at the bottom of the screen: keeps its lower end above the phone's keyboard. In browsers,
 * the keyboard covers the page; the phone app makes the page smaller by itself. The element's content can read the
 * keyboard's height from `--keyboard-height`, and `data-above-keyboard` tells the elements around it that there is one.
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
