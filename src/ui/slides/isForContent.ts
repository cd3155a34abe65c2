const FIELDS = 'input, textarea, select, [contenteditable]'

const hasText = (element: Element) =>
  [...element.childNodes].some((node) => node instanceof Text && node.data.trim() !== '')

/**
 * Whether a drag to the right is not meant to close the slide, but to move something in it, to scroll back, or to
 * select text with the mouse.
 */
export function isForContent({ target, type }: Event, slide: Element): boolean {
  if (!(target instanceof Element)) return false
  if (type === 'mousemove' && (target.closest(FIELDS) || hasText(target))) return true
  for (let element: Element | null = target; element && element !== slide; element = element.parentElement) {
    if (element.scrollLeft > 0 || getComputedStyle(element).touchAction === 'none') return true
  }
  return false
}
