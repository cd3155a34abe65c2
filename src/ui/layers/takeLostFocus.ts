import { canMoveFocus } from './canMoveFocus'

/**
 * A `ref` for something that replaces what was on screen. It takes the focus if that was lost with the former content.
 * It needs a `tabIndex`.
 */
export const takeLostFocus = (element: HTMLElement | null): void => {
  if (element && canMoveFocus()) element.focus({ preventScroll: true })
}
