import { takeLostFocus } from '@/ui/layers/takeLostFocus'
import { getScrollParent } from '@/ui/viewport/getScrollParent'

/** A `ref` for what takes the place of another screen. It begins at its top, also when that one was scrolled. */
export function beginScreen(screen: HTMLElement | null): void {
  takeLostFocus(screen)
  if (screen) getScrollParent(screen)!.scrollTop = 0
}
