import { addressWithHostKeys } from '@/core/host/addressWithHostKeys'
import { formerPages } from '@/core/navigation/back/formerPages'

/**
 * Reloads the app, so that nothing of the former session stays in memory or behind the back button. Never resolves, so
 * that a busy button stays busy until the page has gone.
 */
export function restartApp(): Promise<never> {
  formerPages.leaveBehind()
  window.location.replace(addressWithHostKeys('/'))
  return new Promise(() => {})
}
