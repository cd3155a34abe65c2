import { App } from '@capacitor/app'
import { JS_VERSION } from '@/core/config/build'
import { AppUpdateStore } from '@/core/storage/AppUpdateStore'

/**
 * Notes which versions have started on this phone, so that a later start knows when the app itself was replaced.
 * True when the app goes back to its built-in bundle; it has no other one yet. Never rejects.
 */
export async function initializeAutoUpdater(): Promise<boolean> {
  const version = await App.getInfo().then(
    (info) => info.version,
    () => '',
  )
  AppUpdateStore.set('lastAppVersion', version)
  AppUpdateStore.set('lastJSVersion', JS_VERSION)
  return false
}
