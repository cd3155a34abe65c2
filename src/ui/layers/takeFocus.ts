/**
 * For the element that takes the place of what a person has just answered: they go on from there by keyboard, and
 * screen readers read it. It needs a `tabIndex`.
 */
export const takeFocus = (element: HTMLElement | null): void => element?.focus({ preventScroll: true })
