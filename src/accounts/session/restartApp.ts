import { addressWithHostKeys } from '@/core/host/addressWithHostKeys'

/**
 * Nothing of the former session stays in memory, and "back" does not lead to it. Never resolves, so that a busy
 * button stays busy until the page has gone.
 */
export function restartApp(): Promise<never> {
  window.location.replace(addressWithHostKeys('/'))
  return new Promise(() => {})
}
