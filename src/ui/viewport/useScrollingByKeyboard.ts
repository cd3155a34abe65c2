import { type RefObject, useLayoutEffect } from 'react'

const FOCUSABLE = 'a[href], button:enabled, input:enabled, select:enabled, textarea:enabled, [tabindex="0"]'

/**
 * Lets a scrolling element take the focus if nothing in it can, so that the arrow keys reach all of its content.
 * `content` is the only child of the element, and as tall as everything in it.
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
      // Not while the element has the focus, which it would lose with the attribute.
      else if (outer !== document.activeElement) outer.removeAttribute('tabindex')
    }
    // The observer also calls at the start. Later changes of the content nearly always change its height, too.
    const observer = new ResizeObserver(follow)
    observer.observe(outer)
    observer.observe(inner)
    return () => observer.disconnect()
  }, [viewport, content, isScrollable])
}
