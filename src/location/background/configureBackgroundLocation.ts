import { AppConfig } from '@/core/config/AppConfig'
import { QuillmarBackgroundLocation } from '@/core/device/QuillmarBackgroundLocation'
import { storedSession } from '@/core/session/storedSession'

/** Lets the phone talk to the backend on the person's behalf while the app is closed. False if nobody is signed in. */
export async function configureBackgroundLocation(): Promise<boolean> {
  const { sessionToken: token } = await storedSession.read()
  if (!token) return false
  await QuillmarBackgroundLocation.configure({ token, backendUrl: AppConfig.get('QUILLMAR_APP_WWW_URL') })
  return true
}
