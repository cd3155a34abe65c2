import { QuillmarBackgroundLocation } from '@/core/device/QuillmarBackgroundLocation'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import type { BackgroundLocationPermissionState } from './BackgroundLocationContext'
import { isPermissionAskedByApp } from './isPermissionAskedByApp'

/** Whether the phone tells the app where it is even while the app is closed. */
export async function readBackgroundLocationPermission(): Promise<BackgroundLocationPermissionState> {
  const { backgroundLocation } = await QuillmarBackgroundLocation.checkPermissions()
  if (backgroundLocation !== 'granted' || OnboardingStore.get('allowBackgroundLocationAndroid9')) {
    return backgroundLocation
  }
  return (await isPermissionAskedByApp()) ? 'prompt' : 'granted'
}
