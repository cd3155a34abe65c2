import { type BundleInfo, CapacitorUpdater } from '@capgo/capacitor-updater'
import type { Environment } from 'relay-runtime'
import { JS_VERSION } from '@/core/config/build'
import { logError } from '@/core/reporting/logError'
import { AppUpdateStore } from './AppUpdateStore'
import { downloadBundle } from './downloadBundle'
import { findUsableBundleByVersion } from './downloadedBundles'
import { requestAppUpdate } from './requestAppUpdate'

/** The versions that did not start. The phone deletes such a bundle, and reports it only once. */
async function readFailedVersions(): Promise<string[]> {
  const failedVersions = AppUpdateStore.get('failedVersions') ?? []
  const failure = await CapacitorUpdater.getFailedUpdate()
  if (!failure) return failedVersions
  const allVersions = [...failedVersions, failure.bundle.version]
  AppUpdateStore.set('failedVersions', allVersions)
  return allVersions
}

/** The bundle to switch to at the next start, if there is a new one. Never rejects. */
export async function checkForUpdatesAndDownloadSilent(
  environment: Environment,
  appVersion: string,
): Promise<BundleInfo | undefined> {
  try {
    const failedVersions = await readFailedVersions()
    const { isUpToDate, bundle } = await requestAppUpdate(environment, appVersion)
    // A newer version that is already waiting for the next start has been withdrawn.
    if (isUpToDate || bundle?.version === JS_VERSION) return void AppUpdateStore.clearScheduledBundle()
    if (!bundle || failedVersions.includes(bundle.version)) return
    const downloaded = await findUsableBundleByVersion(bundle.version)
    if (!downloaded) return await downloadBundle(bundle.version, bundle.url)
    const { bundle: current } = await CapacitorUpdater.current()
    const isTaken = [current.id, AppUpdateStore.getScheduledBundleId()].includes(downloaded.id)
    return isTaken ? undefined : downloaded
  } catch (error) {
    logError(
      'checkForUpdatesAndDownloadSilent',
      'checkForUpdatesAndDownloadSilent',
      'AppUpdateProvider',
      error,
    )
  }
}
