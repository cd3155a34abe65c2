import type { BundleInfo } from '@capgo/capacitor-updater'

export const RUNNING_BUNDLE_COOKIE = 'simulated-bundle'

/** Sets the bundle that the phone shows from the next page load on. */
export function chooseRunningBundle(document: Document, { id, version }: BundleInfo): void {
  document.cookie = `${RUNNING_BUNDLE_COOKIE}=${id === 'builtin' ? '' : version}; path=/; samesite=lax`
  // Reading waits until the browser has stored it. Otherwise, a page that loads right away may be requested without it.
  void document.cookie
}
