const FIELDS = 'input, textarea, select, [contenteditable]'

const hasText = (element: Element) =>
  [...element.childNodes].some((node) => node instanceof Text && node.data.trim() !== '')

/** Whether a pull to the right means something else where it begins: to scroll back, or with a mouse, to mark text. */
export function isForScrollingOrText({ target, type }: Event, slide: Element): boolean {
  if (!(target instanceof Element)) return false
  if (type === 'mousemove' && (target.closest(FIELDS) || hasText(target))) return true
  for (let element: Element | null = target; element && element !== slide; element = element.parentElement) {
    if (element.scrollLeft > 0) return true
  }
  return false
}
