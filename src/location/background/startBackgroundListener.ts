import { QuillmarBackgroundLocation } from '@/core/device/QuillmarBackgroundLocation'
import { configureBackgroundLocation } from './configureBackgroundLocation'

/** Has the phone notice when it enters or leaves a geofence. */
export async function startBackgroundListener(): Promise<void> {
  if (await configureBackgroundLocation()) await QuillmarBackgroundLocation.startListener()
}
