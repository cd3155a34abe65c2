import { addressWithHostKeys } from '../host/addressWithHostKeys'

/** Begins anew at the present address. Inside a game, the new page knows again where it runs. */
export function reloadPage(): void {
  const { origin, pathname, search } = window.location
  // With the origin, since a path that begins with two slashes would lead to another host.
  window.location.replace(origin + addressWithHostKeys(pathname, search))
}
