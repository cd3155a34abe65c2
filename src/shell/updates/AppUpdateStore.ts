import type { BundleInfo } from '@capgo/capacitor-updater'
import { BaseStorage } from '@/core/storage/BaseStorage'
import { TimeMs } from '@/core/time/TimeMs'

/** People who were away for less than this find the app as they left it, without an update. */
const BUNDLE_APPLY_MIN_BACKGROUND_MS = 10 * TimeMs.MINUTE

interface AppUpdateRecord {
  /** The versions of the native app and of the web bundle at the last start. */
  lastAppVersion: string
  lastJSVersion: string
  lastBackgroundedAtMs: number | null
  /** The bundle to switch to at the next start. */
  nextScheduledBundleIdToApply: string | null
  nextScheduledBundleToApply: BundleInfo | null
  /** Versions that did not start, so that the phone went back to the one before. The phone itself forgets them. */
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

  /** Whether the person has been away for long enough to switch to the new bundle. */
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
