import { takeLostFocus } from '@/ui/layers/takeLostFocus'
import { getScrollParent } from '@/ui/viewport/getScrollParent'

/** A `ref` for a screen that replaces another one. It starts at its top, even if the other one was scrolled. */
export function startAtTop(screen: HTMLElement | null): void {
  takeLostFocus(screen)
  if (screen) getScrollParent(screen)!.scrollTop = 0
}
