import { AppConfig } from '@/core/config/AppConfig'
import { QuillmarBackgroundLocation } from '@/core/device/QuillmarBackgroundLocation'
import { storedSession } from '@/core/session/storedSession'
import type { PhoneUploadsOptions } from './phoneUploads'

/** In whose session the phone uploads, as far as this page has started it. */
let sharingToken = ''

/** On Android, the app's own plugin tells the backend where the person is. */
export const activeShare = {
  async start({ backgroundTitle, backgroundMessage, onFailure }: PhoneUploadsOptions): Promise<boolean> {
    const { sessionToken: token } = await storedSession.read()
    const backendUrl = AppConfig.get('QUILLMAR_APP_WWW_URL')
    if (!token || !backendUrl) return false
    // Tokens are renewed now and then.
    if (token === sharingToken) return true
    await QuillmarBackgroundLocation.configure({ token, backendUrl })
    sharingToken = token
    QuillmarBackgroundLocation.startActiveShare({ backgroundTitle, backgroundMessage }).catch(onFailure)
    return true
  },

  async stop(): Promise<void> {
    sharingToken = ''
    await QuillmarBackgroundLocation.stopActiveShare()
  },
}
