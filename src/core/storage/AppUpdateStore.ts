import { BaseStorage } from './BaseStorage'

/** A downloaded web bundle, as the live bundle manager describes it. */
interface Bundle {
  id: string
  version: string
  status: string
}

interface AppUpdateRecord {
  /** The versions of the native app and of the web bundle at the last start. */
  lastAppVersion: string
  lastJSVersion: string
  lastBackgroundedAtMs: number | null
  /** The bundle to switch to at the next start. */
  nextScheduledBundleIdToApply: string | null
  nextScheduledBundleToApply: Bundle | null
}

export const AppUpdateStore = new BaseStorage<AppUpdateRecord>('AppUpdateStore', {
  lastAppVersion: '',
  lastJSVersion: '',
  lastBackgroundedAtMs: null,
  nextScheduledBundleIdToApply: null,
  nextScheduledBundleToApply: null,
})
