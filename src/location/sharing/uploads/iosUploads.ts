import { BackgroundGeolocation } from '@/core/device/BackgroundGeolocation'
import { TimeMs } from '@/core/time/TimeMs'
import { UserLocationStore } from '../own-shares/UserLocationStore'
import type { PhoneUploadsOptions } from './PhoneUploadsOptions'

/**
 * The phone reports about once a second, even while it lies still. A request for each report would drain its battery.
 */
const REPORT_INTERVAL_MS = 5 * TimeMs.SECOND

/** Whether the stored watcher reports to this page, and not to an earlier one. */
let isOurs = false

/** On iOS, the phone reports where it is, and the page tells the backend. */
export const iosUploads = {
  async start(options: PhoneUploadsOptions): Promise<boolean> {
    const { backgroundTitle, backgroundMessage, onPosition, onFailure } = options
    if (isOurs) return true
    await iosUploads.stop()
    let reportedAt = 0
    const watcherId = await BackgroundGeolocation.addWatcher(
      { backgroundTitle, backgroundMessage, requestPermissions: true },
      (location, error) => {
        if (error) console.error('error when trying to handling background geolocation: ', error)
        if (error?.code === 'NOT_AUTHORIZED') onFailure()
        // The clock may have been set back in the meantime.
        if (!location || Math.abs(Date.now() - reportedAt) < REPORT_INTERVAL_MS) return
        reportedAt = Date.now()
        onPosition(location)
      },
    )
    UserLocationStore.set('watcherId', watcherId)
    isOurs = true
    return true
  },

  async stop(): Promise<void> {
    const id = UserLocationStore.get('watcherId')
    if (!id) return
    isOurs = false
    await BackgroundGeolocation.removeWatcher({ id })
    UserLocationStore.set('watcherId', '')
  },
}
