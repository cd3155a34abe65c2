/** The element itself or the nearest one around it that scrolls up and down; the document's body when none does. */
export function getScrollParent(element: Element | null | undefined): Element | null {
  if (!element) return null
  let next: Element | null = element
  while (next && !/auto|scroll/.test(getComputedStyle(next).overflowY)) next = next.parentElement
  return next ?? document.body
}
