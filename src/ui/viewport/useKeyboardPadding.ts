import { type RefObject, useLayoutEffect } from 'react'

/**
 * For an element that ends at the bottom of the screen: keeps its lower end above the phone's keyboard. Browsers lay
 * that over the page; the phone app makes the page smaller by itself.
 */
export function useKeyboardPadding(element: RefObject<HTMLElement | null>): void {
  useLayoutEffect(() => {
    const [target, visible] = [element.current, window.visualViewport]
    if (!target || !visible) return
    const follow = () => {
      const { height, offsetTop, scale } = visible
      const covered = document.documentElement.clientHeight - offsetTop - height
      // Zooming in also makes the visible part of the page smaller.
      const isZoomed = scale > 1.01
      target.style.paddingBottom = isZoomed || covered < 1 ? '' : `${covered}px`
    }
    follow()
    visible.addEventListener('resize', follow)
    visible.addEventListener('scroll', follow)
    return () => {
      visible.removeEventListener('resize', follow)
      visible.removeEventListener('scroll', follow)
    }
  }, [element])
}
