import type { BundleInfo } from '@capgo/capacitor-updater'

export const RUNNING_BUNDLE_COOKIE = 'simulated-bundle'

/** From the next page on, the phone shows this bundle. */
export function chooseRunningBundle(document: Document, { id, version }: BundleInfo): void {
  document.cookie = `${RUNNING_BUNDLE_COOKIE}=${id === 'builtin' ? '' : version}; path=/; samesite=lax`
}
