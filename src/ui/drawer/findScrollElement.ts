import { getScrollParent } from '../viewport/getScrollParent'
import { UI_DRAWER_SCROLL_PARENT_ATTRIBUTE } from './UI_DRAWER_SCROLL_PARENT_ATTRIBUTE'

/** Finds what a drag on an element of a drawer scrolls vertically; null if nothing. */
export function findScrollElement(touched: Element, drawer: Element): Element | null {
  const marked = touched.closest(`[${UI_DRAWER_SCROLL_PARENT_ATTRIBUTE}]`)
  if (marked) return marked
  let atTop: Element | null = null
  let element = getScrollParent(touched)
  for (; element && drawer.contains(element); element = getScrollParent(element.parentElement)) {
    // Rows that only scroll sideways: the browser also gives them `overflow-y: auto`.
    if (element.scrollHeight <= element.clientHeight) continue
    if (element.scrollTop > 0) return element
    // At its top, a pull down scrolls an element around it instead, if there is one to scroll.
    atTop ??= element
  }
  return atTop
}
