import { addressWithHostKeys } from '../host/addressWithHostKeys'

let isReplacing = false

/** Whether the app itself is loading another page, and not the person. */
export const isReplacingPage = (): boolean => isReplacing

/** The browser does not ask about unsaved work then. */
export function replacePage(address: string): void {
  isReplacing = true
  window.location.replace(address)
}

/** Reloads the page at its current address. Inside a game, this adds the keys that identify the host. */
export function reloadPage(): void {
  const { origin, pathname, search } = window.location
  // Includes the origin, since a path that begins with two slashes would lead to another host.
  replacePage(origin + addressWithHostKeys(pathname, search))
}
