import { addressWithHostKeys } from '@/core/host/addressWithHostKeys'

/**
 * Reloads the app, so that nothing of the former session stays in memory or behind the back button. Never resolves, so
 * that a busy button stays busy until the page has gone.
 */
export function restartApp(): Promise<never> {
  window.location.replace(addressWithHostKeys('/'))
  return new Promise(() => {})
}
