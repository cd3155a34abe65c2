import { isAndroid, isIOS } from '@/core/platform/platform'
import { logError } from '@/core/reporting/logError'
import { createSerialQueue } from '@/core/state/createSerialQueue'
import { androidUploads } from './androidUploads'
import { iosUploads } from './iosUploads'
import type { PhoneUploadsOptions } from './PhoneUploadsOptions'

const phone = isAndroid ? androidUploads : isIOS ? iosUploads : undefined

/** Lets a stop also end uploads that are still starting. */
const inTurn = createSerialQueue()

/** The uploads outlive the component that has started them, and then report to the next one. */
let latest: PhoneUploadsOptions

/**
 * Has the phone app tell the backend where the person is, even while it is in the background. Resolves to whether the
 * phone does so. If not, the page has to. Uploads that are already running continue.
 */
export const startPhoneUploads = (options: PhoneUploadsOptions): Promise<boolean> =>
  inTurn(async () => {
    latest = options
    try {
      const isStarted = await phone?.start({
        ...options,
        onPosition: (coords) => latest.onPosition(coords),
        onFailure: () => latest.onFailure(),
      })
      return isStarted ?? false
    } catch (error) {
      logError('startPhoneUploads', 'start', 'phoneUploads', error)
      return false
    }
  })

/** Resolves when the phone has stopped all uploads, including those that an earlier page has started. */
export const stopPhoneUploads = (): Promise<void> =>
  inTurn(async () => {
    try {
      await phone?.stop()
    } catch (error) {
      logError('stopPhoneUploads', 'stop', 'phoneUploads', error)
    }
  })
