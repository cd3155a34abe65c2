import { addressWithHostKeys } from '../host/addressWithHostKeys'

/** Reloads the page at its current address. Inside a game, this adds the keys that identify the host. */
export function reloadPage(): void {
  const { origin, pathname, search } = window.location
  // Includes the origin, since a path that begins with two slashes would lead to another host.
  window.location.replace(origin + addressWithHostKeys(pathname, search))
}
