/**
 * A `ref` for the element that replaces what a person has just answered. It gets the focus, so that they continue from
 * there by keyboard, and screen readers read it out. It needs a `tabIndex`.
 */
export const focusOnMount = (element: HTMLElement | null): void => element?.focus({ preventScroll: true })
