/** Whether no usable element has the focus, so that it can be moved. `closing` is about to disappear. */
export function canMoveFocus(closing?: HTMLElement): boolean {
  const active = document.activeElement
  return (
    active === document.body ||
    Boolean(closing?.contains(active)) ||
    Boolean(active?.closest('[inert], [hidden]'))
  )
}
