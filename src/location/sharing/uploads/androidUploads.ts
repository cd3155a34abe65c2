import { QuillmarBackgroundLocation } from '@/core/device/QuillmarBackgroundLocation'
import { configureBackgroundLocation } from '../../background/configureBackgroundLocation'
import type { PhoneUploadsOptions } from './PhoneUploadsOptions'

/** Whether this page has started the uploads. The phone may still be running them for an earlier page. */
let isStarted = false

/** On Android, the app's own plugin tells the backend where the person is. */
export const androidUploads = {
  async start({ backgroundTitle, backgroundMessage, onFailure }: PhoneUploadsOptions): Promise<boolean> {
    // Needed even while it runs, since tokens are renewed now and then.
    if (!(await configureBackgroundLocation())) return false
    if (!isStarted) {
      isStarted = true
      QuillmarBackgroundLocation.startActiveShare({ backgroundTitle, backgroundMessage }).catch(onFailure)
    }
    return true
  },

  async stop(): Promise<void> {
    isStarted = false
    await QuillmarBackgroundLocation.stopActiveShare()
  },
}
