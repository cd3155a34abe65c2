/** Whether the focus can be moved without taking it from where somebody is. `closing` is about to go. */
export function isFocusFree(closing?: HTMLElement): boolean {
  const active = document.activeElement
  return active === document.body || Boolean(closing?.contains(active)) || Boolean(active?.closest('[inert]'))
}
