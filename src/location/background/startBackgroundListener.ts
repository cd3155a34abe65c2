import { AppConfig } from '@/core/config/AppConfig'
import { QuillmarBackgroundLocation } from '@/core/device/QuillmarBackgroundLocation'
import { storedSession } from '@/core/session/storedSession'

/** From now on, the phone notices when it enters or leaves a geofence. */
export async function startBackgroundListener(): Promise<void> {
  const { sessionToken: token } = await storedSession.read()
  if (!token) return
  await QuillmarBackgroundLocation.configure({ token, backendUrl: AppConfig.get('QUILLMAR_APP_WWW_URL') })
  await QuillmarBackgroundLocation.startListener()
}
