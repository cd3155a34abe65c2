import { getScrollParent } from '../viewport/getScrollParent'
import { UI_DRAWER_SCROLL_PARENT_ATTRIBUTE } from './UI_DRAWER_SCROLL_PARENT_ATTRIBUTE'

/** Finds what scrolls vertically around the touched element of a drawer; null when nothing does. */
export function findScrollElement(touched: Element, drawer: Element): Element | null {
  const marked = touched.closest(`[${UI_DRAWER_SCROLL_PARENT_ATTRIBUTE}]`)
  if (marked) return marked
  let element = getScrollParent(touched)
  // Skips rows that only scroll sideways: the browser also gives them `overflow-y: auto`.
  while (element && drawer.contains(element) && element.scrollHeight <= element.clientHeight)
    element = getScrollParent(element.parentElement)
  return drawer.contains(element) ? element : null
}
