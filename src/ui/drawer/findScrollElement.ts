import { getScrollParent } from '../viewport/getScrollParent'
import { UI_DRAWER_SCROLL_PARENT_ATTRIBUTE } from './UI_DRAWER_SCROLL_PARENT_ATTRIBUTE'

/** What scrolls, up and down, where a finger has come down in a drawer; null when nothing does. */
export function findScrollElement(touched: Element, drawer: Element): Element | null {
  const marked = touched.closest(`[${UI_DRAWER_SCROLL_PARENT_ATTRIBUTE}]`)
  if (marked) return marked
  let element = getScrollParent(touched)
  // A row that scrolls sideways could do so up and down, too, had it more to show there.
  while (element && drawer.contains(element) && element.scrollHeight <= element.clientHeight)
    element = getScrollParent(element.parentElement)
  return drawer.contains(element) ? element : null
}
