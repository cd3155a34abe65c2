import { canMoveFocus } from './canMoveFocus'

/**
 * A `ref` for something that replaces what was on screen. It gets the focus if that has disappeared with what was there.
 * It needs a `tabIndex`.
 */
export const takeLostFocus = (element: HTMLElement | null): void => {
  if (element && canMoveFocus()) element.focus({ preventScroll: true })
}
