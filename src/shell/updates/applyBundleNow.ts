import { CapacitorUpdater } from '@capgo/capacitor-updater'
import { linksInProgress } from '../deep-links/linksInProgress'
import { AppUpdateStore } from './AppUpdateStore'
import { behindSplashScreen } from './behindSplashScreen'
import { isBundleUsable } from './downloadedBundles'
import { restart } from './restart'

let isApplyingUpdate = false

async function canSwitchTo(id: string): Promise<boolean> {
  const [{ bundles }, { bundle: current }] = await Promise.all([
    CapacitorUpdater.list(),
    CapacitorUpdater.current(),
  ])
  return id !== current.id && bundles.some((bundle) => bundle.id === id && isBundleUsable(bundle))
}

/**
 * Restarts the app with a downloaded bundle. If that fails to start, the phone returns to the current one. Resolves
 * only if the app stays as it is.
 */
export async function applyBundleNow(id: string): Promise<void> {
  if (isApplyingUpdate || linksInProgress.size > 0) return
  isApplyingUpdate = true
  // Even if the switch fails, the next start must not try it again.
  AppUpdateStore.clearScheduledBundle()
  try {
    if (!(await canSwitchTo(id))) return
    await behindSplashScreen(() => restart(CapacitorUpdater.set({ id })))
  } catch (error) {
    console.error('Error setting next jsbundle to use', error)
  } finally {
    isApplyingUpdate = false
  }
}
