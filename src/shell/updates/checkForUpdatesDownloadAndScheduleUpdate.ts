import { Network } from '@capacitor/network'
import type { Environment } from 'relay-runtime'
import { debugLog } from '@/core/config/build'
import { AppUpdateStore } from './AppUpdateStore'
import { checkForUpdatesAndDownloadSilent } from './checkForUpdatesAndDownloadSilent'
import { cleanupUnusedBundles } from './unusedBundles'

async function run(environment: Environment, appVersion: string): Promise<void> {
  debugLog('AutoUpdater: Checking for updates to download...')
  const { connectionType } = await Network.getStatus()
  if (connectionType === 'wifi') {
    const bundle = await checkForUpdatesAndDownloadSilent(environment, appVersion)
    if (bundle) AppUpdateStore.scheduleBundleForNextStart(bundle)
  } else {
    debugLog('AutoUpdater: User is NOT on WiFi, skipping bundle update check and download.')
  }
  // Only after the check, which may find that a downloaded bundle is the new one.
  await cleanupUnusedBundles()
}

let running: Promise<void> | undefined

/**
 * Downloads the new bundle for the next start, if there is one and the phone is on Wi-Fi. If a download is still
 * running at the next call, that call waits for it.
 */
export function checkForUpdatesDownloadAndScheduleUpdate(
  environment: Environment,
  appVersion: string,
): Promise<void> {
  running ??= run(environment, appVersion).finally(() => {
    running = undefined
  })
  return running
}
