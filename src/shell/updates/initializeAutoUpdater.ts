import { App } from '@capacitor/app'
import { JS_VERSION } from '@/core/config/build'
import { logError } from '@/core/reporting/logError'
import { AppUpdateStore } from './AppUpdateStore'

/** A new phone app comes with its own pages. What was downloaded for the previous one may not be compatible. */
const hasNativeAppVersionChanged = (appVersion: string, lastAppVersion = '') =>
  lastAppVersion !== '' && lastAppVersion !== appVersion

async function returnToBuiltinBundle(): Promise<void> {
  AppUpdateStore.clearScheduledBundle()
  const { resetToBuiltinBundle } = await import('./resetToBuiltinBundle')
  await resetToBuiltinBundle()
}

/**
 * Switches to the bundle that was downloaded since the last start. This restarts the app, so nothing runs afterwards.
 * Resolves to true if the app returns to its built-in bundle instead. Never rejects.
 */
export async function initializeAutoUpdater(): Promise<boolean> {
  try {
    const { version } = await App.getInfo()
    const lastAppVersion = AppUpdateStore.get('lastAppVersion')
    // Stored before a switch, which restarts the app at once.
    AppUpdateStore.set('lastAppVersion', version)
    AppUpdateStore.set('lastJSVersion', JS_VERSION)
    if (hasNativeAppVersionChanged(version, lastAppVersion)) {
      await returnToBuiltinBundle()
      return true
    }
    const scheduledId = AppUpdateStore.getScheduledBundleId()
    if (scheduledId) {
      const { applyBundleNow } = await import('./applyBundleNow')
      await applyBundleNow(scheduledId)
    }
    return false
  } catch (error) {
    logError('initializeAutoUpdater', 'initializeAutoUpdater', 'appUpdate/index', error)
    await returnToBuiltinBundle().catch(console.error)
    return true
  }
}
