import { Device } from '@capacitor/device'
import { QuillmarBackgroundLocation } from '@/core/device/QuillmarBackgroundLocation'
import { OnboardingStore } from '@/core/storage/OnboardingStore'

/** Up to this version, Android has no permission of its own for it: the app asks, and remembers the answer. */
const LAST_ANDROID_WITHOUT_PERMISSION = 9

/** Whether the phone tells the app where it is also while the app is closed. */
export async function readBackgroundLocationPermission(): Promise<'granted' | 'prompt' | 'denied'> {
  const { backgroundLocation } = await QuillmarBackgroundLocation.checkPermissions()
  if (backgroundLocation !== 'granted' || OnboardingStore.get('allowBackgroundLocationAndroid9')) {
    return backgroundLocation
  }
  const { operatingSystem, osVersion } = await Device.getInfo()
  const isAskedByApp =
    operatingSystem === 'android' && Number.parseInt(osVersion, 10) <= LAST_ANDROID_WITHOUT_PERMISSION
  return isAskedByApp ? 'prompt' : 'granted'
}
