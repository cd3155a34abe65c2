import { type RefObject, useLayoutEffect } from 'react'

const FOCUSABLE = 'a[href], button:enabled, input:enabled, select:enabled, textarea:enabled, [tabindex="0"]'

/**
 * Lets an element that scrolls take the focus while nothing in it can, so that the arrow keys reach all of it. `content`
 * is the one element in it, as high as all that there is to see.
 */
export function useScrollingByKeyboard(
  viewport: RefObject<HTMLElement | null>,
  content: RefObject<HTMLElement | null>,
  isScrollable = true,
): void {
  useLayoutEffect(() => {
    const [outer, inner] = [viewport.current, content.current]
    if (!isScrollable || !outer || !inner) return
    const follow = () => {
      const isNeeded = inner.offsetHeight > outer.clientHeight && !inner.querySelector(FOCUSABLE)
      if (isNeeded) outer.tabIndex = 0
      // Whoever is there stays there.
      else if (outer !== document.activeElement) outer.removeAttribute('tabindex')
    }
    // The sizes are known when it calls, and content that changes hardly ever keeps its height.
    const observer = new ResizeObserver(follow)
    observer.observe(outer)
    observer.observe(inner)
    return () => observer.disconnect()
  }, [viewport, content, isScrollable])
}
