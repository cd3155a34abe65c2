import { App } from '@capacitor/app'
import { useEffect, useEffectEvent } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { Environment } from 'relay-runtime'
import { debugLog } from '@/core/config/build'
import { getSharedImage } from '@/core/device/sharedImage'
import { useVersionInfo } from '@/core/device/VersionInfoContext'
import { whileLeaving } from '@/core/http/whileLeaving'
import { isReloadPrevented } from '@/core/loading/preventReload'
import { latestLink } from '@/core/navigation/latestLink'
import { logError } from '@/core/reporting/logError'
import { PendingRouteStore } from '@/core/storage/PendingRouteStore'
import { TimeMs } from '@/core/time/TimeMs'
import { timeout } from '@/core/time/timeout'
import { AppUpdateStore } from './AppUpdateStore'
import { behindSplashScreen } from './behindSplashScreen'
import { requestAppUpdate } from './requestAppUpdate'

const BUNDLE_CHECK_INTERVAL_MS = 20 * TimeMs.MINUTE

/** The first screen loads before any updates. The code for updates also loads after this time. */
const UPDATE_CHECK_DELAY_MS = 5 * TimeMs.SECOND

/** If the backend has not answered by then, the update waits. */
const ANSWER_TIMEOUT_MS = 2 * TimeMs.SECOND

/**
 * Whether the person has left the app with nothing unfinished in it, such as a form or a photo that they are taking.
 * Android also reports the app as active after each system dialog. People who answer one have not left.
 */
let isAway = false

async function applyBundleIfWanted(id: string, environment: Environment, appVersion: string): Promise<void> {
  // Without the backend, a restarted app lets nobody in, and what the person had open would be gone.
  const answer = await Promise.race([
    requestAppUpdate(environment, appVersion),
    timeout(ANSWER_TIMEOUT_MS, 'checkForUpdates_Query'),
  ]).catch(() => null)
  // A picture from another app would not survive the restart.
  if (!answer || isAway || isReloadPrevented() || getSharedImage()) return
  // The update has been withdrawn since its download.
  if (answer.isUpToDate) return AppUpdateStore.clearScheduledBundle()
  debugLog('AutoUpdater: App foregrounded and will apply an update now.')
  const { applyBundleNow } = await import('./applyBundleNow')
  debugLog(`AutoUpdater: Applying ${id} now.`)
  // The phone restarts at the start page, but the person may have come back by a link.
  const { pathname, search, hash } = window.location
  PendingRouteStore.setRoute(latestLink.route || pathname + search + hash)
  await applyBundleNow(id)
  PendingRouteStore.clearRoute()
}

async function automaticallyApplyBundleWhenForegrounded(
  { isActive }: { isActive: boolean },
  environment: Environment,
  appVersion: string,
): Promise<void> {
  const isReturn = isActive && isAway
  isAway = !isActive && !isReloadPrevented()
  if (!isActive) {
    latestLink.route = ''
    return void AppUpdateStore.markAppBackgrounded()
  }
  const id = AppUpdateStore.getScheduledBundleId()
  if (!isReturn || !id || !navigator.onLine || !AppUpdateStore.shouldApplyScheduledBundle()) return
  // At once, so that people don't begin anything that the restart would interrupt.
  await behindSplashScreen(() => applyBundleIfWanted(id, environment, appVersion))
}

/**
 * Downloads new pages for the phone app while the person is on Wi-Fi. They replace the current ones at the next start,
 * or when the person has been away for a while.
 */
export default function AutoUpdater() {
  const environment = useRelayEnvironment()
  const { appVersion } = useVersionInfo()

  const check = useEffectEvent(async () => {
    try {
      const { checkForUpdatesDownloadAndScheduleUpdate } = await import(
        './checkForUpdatesDownloadAndScheduleUpdate'
      )
      await checkForUpdatesDownloadAndScheduleUpdate(environment, appVersion)
    } catch (error) {
      await whileLeaving()
      logError('autoUpdate', 'checkForUpdatesAndDownloadCore', 'AutoUpdater', error)
    }
  })

  const applyOnReturn = useEffectEvent((state: { isActive: boolean }) =>
    automaticallyApplyBundleWhenForegrounded(state, environment, appVersion),
  )

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    const checkAfter = (milliseconds: number) => {
      timer = setTimeout(() => {
        check()
        checkAfter(BUNDLE_CHECK_INTERVAL_MS)
      }, milliseconds)
    }
    checkAfter(UPDATE_CHECK_DELAY_MS)
    const listening = App.addListener('appStateChange', (state) => applyOnReturn(state))
    return () => {
      clearTimeout(timer)
      listening.then((listener) => listener.remove())
    }
  }, [])

  return null
}
