import type { BundleInfo } from '@capgo/capacitor-updater'
import { BaseStorage } from '@/core/storage/BaseStorage'
import { TimeMs } from '@/core/time/TimeMs'

/** Whoever is away for less comes back to the app as they left it. */
const BUNDLE_APPLY_MIN_BACKGROUND_MS = 10 * TimeMs.MINUTE

interface AppUpdateRecord {
  /** The versions of the native app and of the web bundle at the last start. */
  lastAppVersion: string
  lastJSVersion: string
  lastBackgroundedAtMs: number | null
  /** The bundle to switch to at the next start. */
  nextScheduledBundleIdToApply: string | null
  nextScheduledBundleToApply: BundleInfo | null
  /** Bundles that the phone has taken back because they did not start. It forgets them itself. */
  failedVersions: string[]
}

class AppUpdateStorage extends BaseStorage<AppUpdateRecord> {
  markAppBackgrounded = () => this.set('lastBackgroundedAtMs', Date.now())

  getScheduledBundleId = () => this.get('nextScheduledBundleIdToApply')

  scheduleBundleForNextStart(bundle: BundleInfo): void {
    this.set('nextScheduledBundleToApply', bundle)
    this.set('nextScheduledBundleIdToApply', bundle.id)
  }

  clearScheduledBundle(): void {
    this.set('nextScheduledBundleToApply', null)
    this.set('nextScheduledBundleIdToApply', null)
  }

  /** Whether somebody who comes back has been away for long enough. */
  shouldApplyScheduledBundle(): boolean {
    const backgroundedAt = this.get('lastBackgroundedAtMs')
    return (
      Boolean(this.getScheduledBundleId()) &&
      typeof backgroundedAt === 'number' &&
      Date.now() - backgroundedAt >= BUNDLE_APPLY_MIN_BACKGROUND_MS
    )
  }
}

export const AppUpdateStore = new AppUpdateStorage('AppUpdateStore', {
  lastAppVersion: '',
  lastJSVersion: '',
  lastBackgroundedAtMs: null,
  nextScheduledBundleIdToApply: null,
  nextScheduledBundleToApply: null,
  failedVersions: [],
})
