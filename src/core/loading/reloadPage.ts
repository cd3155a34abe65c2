import { addressWithHostKeys } from '../host/addressWithHostKeys'

/** Reloads the page at its present address. Inside a game, this adds the keys by which the new page knows its host. */
export function reloadPage(): void {
  const { origin, pathname, search } = window.location
  // With the origin, since a path that begins with two slashes would lead to another host.
  window.location.replace(origin + addressWithHostKeys(pathname, search))
}
